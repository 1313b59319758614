using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Model;

/// <summary>The pieces of the tile, each drawn by one template.</summary>
public partial class HexVisual
{
    /// <summary>
    /// The template chosen for each piece. It is cached while the piece is unchanged, however often the tile is redrawn.
    /// </summary>
    private readonly Dictionary<(BiomeTypes, CoverTypes, string?, byte, int), ITemplate<Cover>> _worn = [];

    private HexCoverData? _wearer;

    protected virtual ITemplate<Cover>? GetCoverPrefab(CoverElement element, CoverRarityTypes rarity, int minLevel) =>
        ChooseVariant(CoversManager?.GetCoverPrefabs(element.BiomeType, element.CoverName, element.Level))
        ?? CoversManager?.GetCoverPrefab(element.BiomeType, element.CoverName, element.Level)
        ?? GetCoverByPattern(element, rarity, minLevel);

    /// <summary>A random one, but always the same for a tile: it looks the same after a save is loaded.</summary>
    protected ITemplate<Cover>? ChooseVariant(IReadOnlyList<ITemplate<Cover>>? variants) =>
        variants is { Count: > 0 } ? variants[(int)((uint)(_wearer?.UniqId ?? 0) % (uint)variants.Count)] : null;

    /// <summary>A unique tile whose template is gone shows its plain land, and never another landmark.</summary>
    protected ITemplate<Cover>? GetCoverByPattern(CoverElement element, CoverRarityTypes rarity, int minLevel) =>
        CoversManager?.GetCoverByPattern(
            element.BiomeType, element.CoverType, rarity == CoverRarityTypes.Unique ? CoverRarityTypes.Common : rarity,
            element.Pattern, minLevel, element.Level, element.ShapeType, isBaseShape: true);

    private void Draw(CoverElement element, HexCoverData data)
    {
        if (element.CoverType == CoverTypes.None)
            Log.Error($"Cover type is NONE!! in {Object.Name}, {element.CoverName}");

        ITemplate<Cover>? template = Choose(element, data);
        if (Rent(template) is not { } cover)
        {
            Log.Error(
                $"Can't find cover prefab: {element.CoverName}, biome: {element.BiomeType}, level {element.Level}, "
                + $"coverType: {element.CoverType}, rarity: {data.TileType}, size: {element.Size}, unlockKey: {element.UnlockKey}");
            return;
        }

        cover.Object.Name = $"{template!.Name}({element.BiomeType})";
        cover.CoverName = template.Name;
        cover.Init(element.Rotation);
        cover.Object.LocalEuler = new Vector3(0, HexExt.SextantRotationToEuler(element.Rotation), 0);
        _covers.Add(cover);
        cover.SetCoverState(data.HexState == HexStates.Disable ? CoverStates.Disabled : CoverStates.Default);
        cover.SetPlace(Hex.HexPlace.Value);
    }

    private ITemplate<Cover>? Choose(CoverElement element, HexCoverData data)
    {
        if (_wearer != data)
            _worn.Clear();
        _wearer = data;

        var piece = (element.BiomeType, element.CoverType, element.CoverName, element.Pattern, element.Level);
        if (!_worn.TryGetValue(piece, out ITemplate<Cover>? template)
            && (template = GetCoverPrefab(element, data.TileType, minLevel: 0)) != null)
            _worn.Add(piece, template);
        return template;
    }
}
