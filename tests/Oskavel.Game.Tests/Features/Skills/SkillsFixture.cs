/*
 * Runs a game of its own for each test and offers short moves for playing it, from pressing a
 * skill to leaving and continuing a level. Start has to come first: it fills the store and enters
 * the level, and the properties below look things up in the running world. Time stands still
 * between calls and moves on in steps of 0.1 seconds, so a test can also look at what happens in
 * the middle of a flight.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Features.Skills;

/// <summary>A player in a level, who has all four skills unless a test says otherwise.</summary>
public abstract class SkillsFixture : IDisposable
{
    /// <summary>
    /// A piece of the settings object without braces, so it can be joined to others with a comma.
    /// </summary>
    protected const string Global = "\"game_feature_skills_is_global\": 1";

    private const int LevelId = 4;

    protected TestGame Game { get; } = new();
    protected World World => Game.Runtime.World;
    /// <summary>
    /// Wraps the game anew at each access, so nothing should be kept in it between calls.
    /// </summary>
    protected Player Player => new(Game);
    protected GameManager Manager => Player.Manager;
    protected GridBehaviour Board => Player.Board;
    protected TilesHand Hand => Player.Hand;
    protected SkillsManager Skills => World.Require<SkillsManager>();
    /// <summary>
    /// Needs the stash to be unlocked and not blocked in the current level.
    /// </summary>
    protected StashSkill Stash => (StashSkill)Skills.GetSkill(SkillTypes.Stash)!;
    protected int Tiles => Player.Session.GetResourceCount(SessionResourceTypes.Tiles);

    public void Dispose() => Game.Dispose();

    protected static int Stored(GameResourceTypes type) => GameModel.GetGameResourceParam(type, 0).Value;

    protected void Start(string settings = "", int progress = 26, UISetTypes skin = UISetTypes.Contemporary, Action<Preferences>? prepare = null)
    {
        Game.StartFirstLevel(StartConditions.InSkin(skin, $""" "game_feature_skills_enabled": 1, "game_feature_chameleon_enable": 1, {settings} """) with
        {
            Stored = store =>
            {
                // Progress goes first, so a test's own preparation can still replace it.
                store.SetInt(GameKeys.Progress, progress);
                prepare?.Invoke(store);
            },
        });
        // The game opens in its first level; the tests play the one with LevelId.
        StartLevel();
    }

    protected void StartLevel()
    {
        Player.StartLevel(LevelTypes.Main, LevelId, seconds: 0.1f);
        Play(1.5f);
    }

    /// <summary>
    /// Goes through the main menu and waits for each state, because the level can be continued only
    /// after it has been left.
    /// </summary>
    protected void LeaveAndContinue()
    {
        Manager.ExitToMainMenu("");
        Game.StepUntil(() => Manager.GameState.Value == GameStates.MainMenu, seconds: 0.1f);
        Play(2);
        Manager.StartLevel(LevelTypes.Main, LevelId, "", isContinue: true);
        Game.StepUntil(() => Manager.GameState.Value == GameStates.Game, seconds: 0.1f);
        Play(1.5f);
    }

    protected int Charges(SkillTypes type) => Skills.GetSkill(type)!.ChargesCount.Value;

    protected void Press(SkillTypes type) => Game.Tap($"{type} skill");

    /// <summary>
    /// Places the tiles without a step between them; time passes once, after the last.
    /// </summary>
    protected void Place(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            Player.PutBest();
            Manager.ApplyGameHexManipulation();
        }

        Play(1);
    }

    protected void ChooseToErase(HexCoord place)
    {
        Press(SkillTypes.Eraser);
        Player.Tap(place);
        Play(0.5f);
    }

    /// <summary>
    /// Ten steps make a second, and the cast drops the rest: 1.5 gives 15 steps, anything below 0.1
    /// gives none.
    /// </summary>
    protected void Play(float seconds) => Game.Step((int)(seconds * 10), seconds: 0.1f);
}
