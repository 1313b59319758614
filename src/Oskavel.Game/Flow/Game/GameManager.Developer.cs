using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Game;

// For developers
public sealed partial class GameManager
{
    // Ids that no real level has, so that nothing is stored for one.
    private const int EditorLevelId = -1;
    private const int TestLevelId = -2;

    /// <summary>Starts a level with practically unlimited tiles, which are those of a normal endless land.</summary>
    public void StartNewTestLevel(BiomeTypes biome)
    {
        GenerationRule? rule = _levelsManager.Config.GetEndlessLevelConfiguration(DifficultyTypes.Normal)?.CreateRule();
        Load(token => StartSession(new SessionSetup { Id = TestLevelId, Biome = biome, GenerationRule = rule, ScoreToWin = 1000, Tiles = 1000 }, token));
    }

    /// <summary>An empty board to be laid by hand. The name of a layout only goes into the session's custom data.</summary>
    public void StartEditorLevel(string? predefineConfigName) => Load(async token =>
    {
        Dictionary<string, string> customData = [];
        if (!string.IsNullOrWhiteSpace(predefineConfigName))
            customData[PredefineKey] = predefineConfigName;
        SessionSetup setup = SetUp(_levelsManager.GetOrCreateLevel(LevelTypes.Main, 0)!) with
        {
            Id = EditorLevelId,
            Tiles = 999,
            IsCompleted = false,
            IsRewardReceived = false,
            IsChestReceived = false,
            CustomData = customData,
        };
        await PrepareSession(setup, GridModes.Editor, token);
        EnterLevel(GameStates.Editor);
    });

    /// <summary>Begins the test level anew, if that is the one asked for. No list holds it, so its country comes from the running one.</summary>
    private bool TryRestartTestLevel(int levelId)
    {
        if (levelId != TestLevelId || _session.Value is not { } test)
            return false;

        StartNewTestLevel(test.Biome.Value);
        return true;
    }
}
