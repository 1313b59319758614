using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Art.Countries;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Levels.Configuration;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Lays the country of a piece of the map around the levels and the roads that will stand there.</summary>
internal static class ChunkTemplate
{
    /// <summary>Null for a biome without art.</summary>
    public static ITemplate<Chunk>? Of(ChunkVisualInfo info)
    {
        if (BiomeArt.Of(info.BiomeType) is not { } art)
            return null;

        ChunkQueueData? layout = LayoutOf(info);
        List<LevelNode> nodes = layout?.LevelNodes ?? [];
        var country = new Country(art, PlanOf(info, nodes));
        return new Template<Chunk>(info.ChunkName, root =>
        {
            SceneObject land = root.AddChild("Country");
            for (int strip = 0; strip < Country.Strips; strip++)
            {
                KeepWhole(land.AddMesh(country.LandOf(strip), art.Materials.Land));
                KeepWhole(land.AddMesh(country.WaterOf(strip), art.Materials.Lake, castsShadow: false));
            }

            List<LevelPlace> places = AddPlaces(root, nodes);
            LevelPlace? last = places.Find(place => place.Object.Name == layout?.LastNodeId);
            return root.Add(new Chunk { Country = country, LevelPlaces = places, LastLevelPlace = last });
        });
    }

    /// <summary>
    /// The renderer merges static meshes by copying them. These are large already, and a shader value override keeps them from
    /// being merged.
    /// </summary>
    private static void KeepWhole(SceneObject strip) => strip.Require<MeshRenderer>().SetValue("_Color", Color.White);

    /// <summary>Pieces with one landscape have their levels at the same places.</summary>
    private static ChunkQueueData? LayoutOf(ChunkVisualInfo info)
    {
        LevelsManagerConfig levels = ConfigAssets.Get<LevelsManagerConfig>();
        return levels.GetChunkQueue().Concat(levels.GetChunkQueueLoop()).FirstOrDefault(chunk => chunk.VisualName == info.ChunkName);
    }

    private static CountryPlan PlanOf(ChunkVisualInfo info, List<LevelNode> nodes) => new(
        info.ChunkName, Chunk.DefaultLength, info.Covers,
        [.. nodes.Select(node => node.Position)],
        [.. nodes.Select(node => (From: nodes.Find(parent => parent.NodeId == node.ParentNodeId)?.Position ?? node.Position with { Y = 0 }, To: node.Position))]);

    private static List<LevelPlace> AddPlaces(SceneObject root, List<LevelNode> nodes)
    {
        List<LevelPlace> places = [];
        foreach (LevelNode node in nodes)
        {
            SceneObject place = root.AddChild(node.NodeId);
            place.LocalPosition = node.Position.ConvertToVector3();
            LevelPlace? parent = places.ElementAtOrDefault(nodes.FindIndex(other => other.NodeId == node.ParentNodeId));
            places.Add(place.Add(new LevelPlace { LevelType = node.LevelType, ParentLevelPlace = parent }));
        }

        return places;
    }
}
