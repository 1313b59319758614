using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels.LevelMap;

public static class LevelMapTemplate
{
    /// <summary>The map of the game scene, still without any land.</summary>
    public static SceneObject Create()
    {
        var root = new SceneObject("Level map");
        root.Add(new Map { RoadItem = RoadTemplate.Road, LevelItem = LevelTokens.Item });
        root.Add<MapDaylight>();
        return root;
    }
}
