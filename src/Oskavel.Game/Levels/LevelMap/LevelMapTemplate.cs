using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Levels.LevelMap;

public static class LevelMapTemplate
{
    /// <summary>The map of the game scene, still without any land, and the clouds over its end.</summary>
    public static SceneObject Create()
    {
        var root = new SceneObject("Level map");
        SceneObject map = root.AddChild("Map");
        bool isClassic = ConfigAssets.Get<UIManagerConfig>().GetUISetType() == UISetTypes.Classic;
        map.Add(new Map { RoadItem = RoadTemplate.Road, LevelItem = isClassic ? LevelTokens.Item : LevelMedals.Item });
        map.Add<MapDaylight>();
        // Its own object comes after the map's, so that it starts when the land is laid out.
        root.AddChild("End of the map").Add(new MapCloudsController { CloudsPrefab = MapClouds.Template });
        return root;
    }
}
