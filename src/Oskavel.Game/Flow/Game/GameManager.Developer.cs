using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Game;

// For developers
public sealed partial class GameManager
{
    /// <summary>Starts a level with practically unlimited tiles, which are those of a normal endless land.</summary>
    public void StartNewTestLevel(BiomeTypes biome)
    {
        GenerationRule? rule = _levelsManager.Config.GetEndlessLevelConfiguration(DifficultyTypes.Normal)?.CreateRule();
        Load(token => StartSession(new SessionSetup { Biome = biome, GenerationRule = rule, ScoreToWin = 1000, Tiles = 1000 }, token));
    }

    /// <summary>An empty board to be laid by hand, or one that begins with a layout.</summary>
    public void StartEditorLevel(string predefineConfigName) => Load(async token =>
    {
        const int EditorLevelId = -1;
        SessionSetup setup = SetUp(_levelsManager.GetOrCreateLevel(LevelTypes.Main, EditorLevelId)!) with { Tiles = 999 };
        if (!string.IsNullOrWhiteSpace(predefineConfigName))
            setup = setup with { CustomData = new Dictionary<string, string> { [PredefineKey] = predefineConfigName } };
        await PrepareSession(setup, GridModes.Editor, token);
        EnterLevel(GameStates.Editor);
    });
}
