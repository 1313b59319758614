/*
 * Plays a running TestGame with random input, and now and then changes the session directly. Act
 * is the way in: it draws one action, a helper carries it out and returns a short label, and Act
 * lists the label for Way before it lets frames pass. The draws share one seeded source, so their
 * order is part of a run: an extra draw changes what follows for the same seed.
 */
using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>A simulated player who taps, drags, types and resizes the window at random, often several times in a frame.</summary>
public sealed class Fidget(TestGame game, uint seed)
{
    /// <summary>
    /// Escape has a roll of its own in Act, about 1 in 24, while each of these 11 keys comes up
    /// about once in 264 acts.
    /// </summary>
    private static readonly Key[] Keys = [Key.Q, Key.E, Key.T, Key.Backquote, Key.Left, Key.Up, Key.Enter, Key.Space, Key.Tab, Key.Back, Key.F1];
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1920, 1080), (720, 1280), (800, 450), (2560, 720), (900, 900), (320, 240)];

    private readonly RandomSource _random = new(seed);
    private readonly Player _player = new(game);
    private readonly List<string> _done = [];
    private readonly Dictionary<string, int> _presses = [];

    /// <summary>The last things that it did, for the message of a failure.</summary>
    public string Way => string.Join(", ", _done.TakeLast(30));

    private GameStates State => _player.Manager.GameState.Value;

    /// <summary>Does one thing, and plays up to a second.</summary>
    public void Act()
    {
        // The roll is 0 to 23, and a roll whose condition fails falls to the next case that fits,
        // so their order matters. In a level, 9 and 10 hasten, while 12 confirms a pending tile,
        // else taps a slot, else presses a button. Outside a level, 9 and 10 can reach the level
        // items. The label is added only once the action has returned.
        _done.Add(_random.Range(0, 24) switch
        {
            0 => Strike(Key.Escape),
            1 => Strike(Pick(Keys)),
            2 => Resize(),
            3 or 4 => Drag(),
            5 => Pinch(),
            6 => Scroll(),
            7 or 8 => Press("somewhere", Somewhere()),
            9 or 10 when State == GameStates.Game => Hasten(),
            < 15 when _player.Pending != null && _player.World.FindAll<Button>().Find(button => button.Object.Name == "Place tile") is { } confirm =>
                Press("Place tile", TestGame.PointOn(confirm.Node)),
            < 15 when State == GameStates.Game && _player.Board.BoundHexes.Count > 0 =>
                Press("a slot", _player.PointOf(Pick([.. _player.Board.BoundHexes.Keys]).WorldPosition())),
            < 11 when _player.World.FindAll<LevelItemBase>() is [_, ..] levels => Press("a level", _player.PointOf(Pick(levels).Object.Position)),
            _ => PressButton(),
        });
        // One to five frames, two thirds of the time 0.2 s long: five of those make the full
        // second.
        game.Step(_random.Range(1, 6), _random.Range(0, 3) == 0 ? TestGame.Frame : 0.2f);
    }

    /// <summary>
    /// The list must not be empty; callers check that or pass a fixed one.
    /// </summary>
    private T Pick<T>(IReadOnlyList<T> all) => all[_random.Range(0, all.Count)];

    private Vector2 Somewhere() => new(_random.Range(0f, game.Runtime.Screen.Width), _random.Range(0f, game.Runtime.Screen.Height));

    /// <summary>Of some buttons it takes the one pressed least, and mostly one of the popup on top, since that hides the others.</summary>
    private string PressButton()
    {
        List<Button> buttons = new CampaignPlayer(game).TopPopup is { } popup && _random.Range(0, 5) > 0
            ? popup.Object.GetAllInChildren<Button>()
            : _player.World.FindAll<Button>();
        buttons.RemoveAll(button => !button.IsInteractable || button.Node.Canvas?.Camera == null);
        if (buttons.Count == 0)
            return "nothing";

        // Three picks, which may repeat, favour neglected buttons but keep the choice random. With
        // counts of 4, 0 and 2 the second wins and goes to 1.
        Button chosen = new[] { Pick(buttons), Pick(buttons), Pick(buttons) }.MinBy(button => _presses.GetValueOrDefault(button.Object.Name))!;
        _presses[chosen.Object.Name] = _presses.GetValueOrDefault(chosen.Object.Name) + 1;
        return Press(chosen.Object.Name, TestGame.PointOn(chosen.Node));
    }

    private string Press(string what, Vector2 point)
    {
        // One tap half of the time, else two or three. No Step comes between them and the point
        // stays fixed, so later taps may meet what the first has opened.
        for (int taps = Pick([1, 1, 2, 3]); taps > 0; taps--)
        {
            game.Press(point);
            game.Release(point);
        }

        return what;
    }

    private string Strike(Key key)
    {
        game.Strike(key);
        return $"{key}";
    }

    private string Resize()
    {
        (int width, int height) = Pick(Windows);
        game.Runtime.Screen.Set(width, height);
        return $"{width}x{height}";
    }

    private string Drag()
    {
        game.Drag(Somewhere(), Somewhere(), frames: _random.Range(1, 4));
        return "drag";
    }

    private string Pinch()
    {
        // The second pointer stays down during the whole drag. Drag's own label is dropped, so Way
        // lists a single pinch.
        game.Press(Somewhere(), pointer: 2);
        Drag();
        game.Release(Somewhere(), pointer: 2);
        return "pinch";
    }

    private string Scroll()
    {
        game.Runtime.Input.Push(new PointerEvent(PointerPhase.Scrolled, Somewhere(), Scroll: new Vector2(0, _random.Range(-8, 9) * PointerEvent.WheelNotch)));
        return "wheel";
    }

    /// <summary>Random moves would hardly ever reach a level's rewards, its offers or its end.</summary>
    private string Hasten()
    {
        Session session = _player.Session;
        // Of the rolls 0 to 9, a 0 in a session that can't be completed yet goes on to the last
        // tile, and with one tile or none left to the stars.
        switch (_random.Range(0, 10))
        {
            case 0 when session.CanBeCompleted():
                session.SetComplete(isWin: true);
                return "win";
            case < 3 when session.GetResourceCount(SessionResourceTypes.Tiles) > 1:
                session.SetResource(SessionResourceTypes.Tiles, 1);
                return "last tile";
            case 3 when _player.World.Require<SuperTilesManager>() is var superTiles && superTiles.IsEnabled() && superTiles.IsNexSuperTileCanBeSpawn():
                superTiles.AddSuperTileToHand("test");
                return "super tile";
            // Needs an idle PopupManager and a tile to unlock, else it gives stars. The unlocking
            // isn't awaited, so later acts play on while it runs.
            case 4 when _player.World.Require<UniqueTilesManager>() is var landmarks && landmarks.IsEnabled()
                && !_player.World.Require<PopupManager>().IsBusy && landmarks.GetNextUniqueTile(Enum.GetValues<RarityType>().ToHashSet()) is { } tile:
                TaskUtils.AvoidUnobserved(landmarks.TryUnlockUniqueTileWithPopup(
                    tile, new UniqueTilesUnlockPopupArgs { IsReward = true, CurrencyType = RewardSourceTypes.Ads }, isRewarded: true));
                return "landmark";
            case 5:
                // Adds the negative of the present count: 3 charges get -3.
                foreach (SkillBase skill in _player.World.Require<SkillsManager>().Skills.Values)
                    skill.AddCharges(-skill.ChargesCount.Value);
                return "no charges";
            default:
                session.ChangeResource(SessionResourceTypes.Stars, 15);
                return "stars";
        }
    }
}
