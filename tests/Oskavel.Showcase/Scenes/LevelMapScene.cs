using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>The level map as a player sees it who has won some levels.</summary>
public abstract class LevelMapScene(string name, int progress) : IShowcaseScene
{
    public string Name => $"Level map {name}";

    public void Build(Runtime runtime)
    {
        GameModel.SetIntParam(GameKeys.Progress, progress);
        for (int id = 0; id < progress; id++)
            GameModel.SetIntParam(Level.GetLevelStateKey(LevelTypes.Main, id), (int)LevelStates.Complete);
        runtime.World.Define(Name, GameScene.Contents);
        runtime.World.Load(Name);
    }
}

public sealed class EarlyLevelMapScene() : LevelMapScene("early", 3);

public sealed class WesternLevelMapScene() : LevelMapScene("in the west", 7);

public sealed class DesertLevelMapScene() : LevelMapScene("in the desert", 12);
