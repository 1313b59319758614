using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Tests.Flow.Game;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>
/// A simulated player who doesn't wait. What they tap they saw a moment ago, and they often tap twice, whatever has come to lie there
/// since. They must never pay or give up what they didn't aim at, and must pay once for what they did.
/// </summary>
public sealed class HastyHand(TestGame game, uint seed)
{
    private const float Frame = 1f / 30;

    /// <summary>The frames from what they see to their last tap on it, less than half a second.</summary>
    private const int Haste = 14;

    /// <summary>The buttons that give up a land, in the question and when its tiles have run out.</summary>
    private static readonly string[] GivingUp = ["Yes", "Decline"];

    private static readonly GameResourceTypes[] Money = [GameResourceTypes.Soft, GameResourceTypes.HardCurrency, GameResourceTypes.SkipTicket];

    private readonly RandomSource _random = new(seed);
    private readonly CampaignPlayer _player = new(game);
    private readonly Player _hands = new(game);
    private readonly List<string> _done = [];

    /// <summary>The last things that they did, for the message of a failure.</summary>
    public string Way => string.Join("\n", _done.TakeLast(6));

    /// <summary>The endless lands that the player owns.</summary>
    public IReadOnlyList<string> Lands => [.. _player.World.Require<LocationsManager>().Saves.Select(land => land.GUID)];

    private IEnumerable<Button> Buttons => (_player.TopPopup is { } popup ? popup.Object.GetAllInChildren<Button>() : _player.World.FindAll<Button>())
        .Where(static button => button is { IsInteractable: true, Node.Canvas.Camera: not null });

    /// <summary>Taps once or twice.</summary>
    public void Act()
    {
        if (_player.State == GameStates.LevelStart)
            game.StepUntilInRealTime(() => _player.State != GameStates.LevelStart);
        if (_player.State == GameStates.Game && _random.Range(0, 12) == 0)
            Hasten(_hands.Session);

        (string aim, Vector2 point) = Aim();
        bool mayPay = Buttons.Any(button => button.Price != null && IsOn(button, point));
        bool mayGiveUp = Buttons.Any(button => GivingUp.Contains(button.Object.Name) && IsOn(button, point));
        IReadOnlyList<string> lands = Lands;
        _done.Add($"{aim} in {_player.State}, {_player.TopPopup?.GetType().Name ?? "no popup"}");
        int payments = 0, left = Haste;
        for (int taps = _random.Range(1, 3); taps > 0; taps--)
        {
            int wait = _random.Range(1, Math.Max(2, left));
            left -= wait + 2;
            game.Step(wait, Frame);
            int[] owned = CountMoney();
            game.Press(point);
            game.Step(seconds: Frame);
            game.Release(point);
            game.Step(seconds: Frame);
            payments += CountMoney().Zip(owned).Any(static amount => amount.First < amount.Second) ? 1 : 0;
        }

        payments.ShouldBeLessThanOrEqualTo(mayPay ? 1 : 0, Way);
        if (mayGiveUp)
            game.Step(30, Frame); // The land goes when the question has closed.
        else
            lands.Except(Lands).ShouldBeEmpty(Way);
    }

    private static int[] CountMoney() => [.. Money.Select(GameModel.AmountOf)];

    private static bool IsOn(Button button, Vector2 point)
    {
        Vector2 from = TestGame.PointOn(button.Node, 0, 0), to = TestGame.PointOn(button.Node, 1, 1);
        return point.X >= from.X && point.Y >= from.Y && point.X <= to.X && point.Y <= to.Y;
    }

    private (string What, Vector2 Point) Aim()
    {
        if (_player is { State: GameStates.Game, TopPopup: null } && _hands.Pending == null && _hands.Board.BoundHexes.Count > 0 && _random.Range(0, 3) > 0)
            return ("a slot", _hands.PointOf(Pick([.. _hands.Board.BoundHexes.Keys]).WorldPosition()));

        List<Button> buttons = [.. Buttons];
        if (_hands.Pending != null && buttons.Find(static button => button.Object.Name == "Place tile") is { } confirm && _random.Range(0, 4) > 0)
            return ("Place tile", TestGame.PointOn(confirm.Node));
        if (buttons.Count == 0)
            return ("nothing", new Vector2(game.Runtime.Screen.Width, game.Runtime.Screen.Height) / 2);

        Button chosen = Pick(buttons);
        return ($"{chosen.Object.Name} '{string.Join(' ', chosen.Object.GetAllInChildren<Label>().Select(label => label.Text))}' {chosen.Price}", TestGame.PointOn(chosen.Node));
    }

    private T Pick<T>(IReadOnlyList<T> all) => all[_random.Range(0, all.Count)];

    /// <summary>Their moves alone would hardly ever reach a gift or the last tile.</summary>
    private void Hasten(Session session)
    {
        if (_random.Range(0, 3) == 0 && session.GetResourceCount(SessionResourceTypes.Tiles) > 1)
            session.SetResource(SessionResourceTypes.Tiles, 1);
        else
            session.ChangeResource(SessionResourceTypes.Stars, 15);
    }
}
