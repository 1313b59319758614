/*
 * Runs a whole game for the talent tests and gives them short steps for a player's actions. Start
 * comes first, with progress and coins written to the store; the other helpers then tap, buy,
 * enter or leave levels and let time pass. The properties look their objects up in the world on
 * every read, so they follow a change of session.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Features.CoverWaves;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Features.Talents;

/// <summary>A player in the main menu, with everything switched on that perks improve.</summary>
public abstract class TalentsFixture : IDisposable
{
    protected const int AllUnlocked = 40;

    protected TestGame Game { get; } = new();
    protected World World => Game.Runtime.World;
    protected GameManager Manager => World.Require<GameManager>();
    protected PerkManager Perks => World.Require<PerkManager>();
    /// <summary>
    /// Usable only while a session exists; the null check is suppressed, so reading it too early
    /// fails at the caller.
    /// </summary>
    protected Session Session => Manager.Session.Value!;
    protected int Tiles => Session.GetResourceCount(SessionResourceTypes.Tiles);
    protected int FlyingTiles => Session.GetMovingResourceReactiveProperty(SessionResourceTypes.Tiles).Value;
    protected static int Coins => GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;

    public void Dispose() => Game.Dispose();

    /// <summary>
    /// The settings are spliced into a list of JSON pairs, so pass pairs without outer braces, such
    /// as "key": 0.
    /// </summary>
    protected void Start(int progress = AllUnlocked, int coins = 1000, UISetTypes skin = UISetTypes.Contemporary, string settings = "")
    {
        Game.StartFirstLevel(StartConditions.InSkin(skin, $"{ProductionFixture.SwitchedOn}, {CoverWaveTests.WavesOn}, {settings}") with
        {
            Stored = store =>
            {
                store.SetInt(GameKeys.Progress, progress);
                store.SetInt(nameof(GameResourceTypes.Soft), coins);
            },
        });
        Game.Step(5, seconds: 0.1f);
    }

    protected void OpenWindow()
    {
        Game.Tap("Talents tab");
        Game.Step(3);
    }

    /// <summary>
    /// Taps without checking the outcome, so tests can also use it for purchases that are refused.
    /// </summary>
    protected void Buy(PerkTypes type)
    {
        Game.Tap(Game.Find($"Talent {type}").RequireInChildren<Button>().Node);
        Game.Step();
    }

    protected void StartLevel(int id = 11) => new Player(Game).StartLevel(LevelTypes.Main, id, seconds: 0.1f);

    protected void Leave()
    {
        Manager.ExitToMainMenu("");
        // The state changes first; the two further seconds let the menu settle and late payouts
        // arrive.
        Game.StepUntil(() => Manager.GameState.Value == GameStates.MainMenu, seconds: 0.1f);
        Play(2);
    }

    /// <summary>
    /// Steps last a tenth of a second and fractions are cut off: 1.5 gives 15 steps, 0.25 gives 2,
    /// and 0 gives none.
    /// </summary>
    protected void Play(float seconds) => Game.Step((int)(seconds * 10), seconds: 0.1f);

    protected string[] TextsOn(string name) => [.. Game.Find(name).GetAllInChildren<Label>().Select(label => label.Text)];
}
