using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using R3;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// Makes tiles by settings of its own, whatever the rule of the level says. Covers are drawn from a bag that is refilled only
/// when it is empty, so they come exactly in proportion to their weights.
/// </summary>
public sealed class CreativeGenerator : GeneratorBase
{
    /// <summary>All ways to split six sides into runs.</summary>
    private static readonly int[][] SectorsVariants =
    [
        [6], [1, 5], [2, 4], [3, 3], [1, 1, 4], [1, 2, 3], [2, 2, 2], [1, 1, 1, 3], [1, 1, 2, 2], [1, 1, 1, 1, 2], [1, 1, 1, 1, 1, 1],
    ];

    private readonly CreativeGeneratorConfig _config = ConfigAssets.Get<CreativeGeneratorConfig>();
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly OrderedMap<CoverTypes, int> _coverTypesWeights = new();
    private readonly List<CoverTypes> _coverTypesPool = [];
    private int _minTypesPerCell;
    private int _maxTypesPerCell;
    private int _minSectorSize;
    private int _maxSectorSize;

    public override GeneratorTypes GetGeneratorType() => GeneratorTypes.Creative;

    public override bool IsCoverTypeCanSpawn(CoverTypes coverType) => GetCoverTypeWeight(coverType) > 0;

    public override HexCoverData? Generate()
    {
        if (Array.FindAll(SectorsVariants, IsWithinBounds).RandomElement() is not { } sectors)
            return GenerateCommonFallback();

        List<CoverElement?> pieces = GetConnections(sectors, groups: []).ConvertAll(pattern =>
            GetCoverTypeFromPool() is { } cover ? CreateCommonElement(Biome, pattern, cover, CoverShapeTypes.Solid, isBaseShape: false) : null);
        foreach (CoverElement piece in pieces.OfType<CoverElement>())
            RedrawCoverName(piece);
        return CreateWholeTile(pieces.Count == 1 ? CoverShapeTypes.Solid : CoverShapeTypes.TypeA, pieces);
    }

    public override HexCoverData? GenerateCommonFallback() => WarnOfFallback(GenerateCommonTileOfType(CoverTypes.Town));

    public int GetCoverTypeWeight(CoverTypes coverType) =>
        _coverTypesWeights.TryGetValue(coverType, out int weight)
            ? weight
            : _coverTypesWeights[coverType] = _config.GetCoverTypeWeight(coverType);

    /// <summary>Takes effect when the bag is refilled.</summary>
    public void SetCoverTypeWeight(CoverTypes coverType, int weight) => _coverTypesWeights[coverType] = weight;

    /// <summary>Empties the bag and puts every cover into it as many times as its weight says.</summary>
    public void RefreshCoversPool()
    {
        GameDebug.Log("RefreshCoversPool");
        _coverTypesPool.Clear();
        foreach ((CoverTypes cover, int weight) in _coverTypesWeights)
            _coverTypesPool.AddRange(Enumerable.Repeat(cover, Math.Max(0, weight)));
    }

    protected override void OnWake()
    {
        base.OnWake();
        FollowBound(CreativeKeys.MinTypesPerCell, _config.MinTypesPerCell, value => _minTypesPerCell = value);
        FollowBound(CreativeKeys.MaxTypesPerCell, _config.MaxTypesPerCell, value => _maxTypesPerCell = value);
        FollowBound(CreativeKeys.MinSectorSize, _config.MinSectorSize, value => _minSectorSize = value);
        FollowBound(CreativeKeys.MaxSectorSize, _config.MaxSectorSize, value => _maxSectorSize = value);
        foreach (CoverTypes cover in Enum.GetValues<CoverTypes>().Where(cover => cover is not (CoverTypes.None or CoverTypes.Any)))
        {
            GameModel.GetIntParam(CreativeKeys.CreateCoverTypeKey(cover), _config.GetCoverTypeWeight(cover)).Subscribe(weight =>
            {
                SetCoverTypeWeight(cover, weight);
                RefreshCoversPool();
            }).AddTo(_compositeDisposable);
        }
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void FollowBound(string key, int defaultValue, Action<int> set) =>
        GameModel.GetIntParam(key, defaultValue).Subscribe(value => set(Math.Clamp(value, 1, 7))).AddTo(_compositeDisposable);

    private bool IsWithinBounds(int[] sectors) =>
        sectors.Length >= _minTypesPerCell && sectors.Length <= _maxTypesPerCell
        && sectors.Min() >= _minSectorSize && sectors.Max() <= _maxSectorSize;

    /// <summary>Takes a cover out of the bag; null when no cover has a weight.</summary>
    private CoverTypes? GetCoverTypeFromPool()
    {
        if (_coverTypesPool.Count == 0)
            RefreshCoversPool();
        if (_coverTypesPool.Count == 0)
        {
            GameDebug.LogError("GetCoverTypeFromPool error! Using default");
            return null;
        }

        int index = GlobalRandom.Range(0, _coverTypesPool.Count);
        CoverTypes cover = _coverTypesPool[index];
        _coverTypesPool.RemoveAt(index);
        return cover;
    }

    /// <summary>
    /// Gives a piece another look of its cover and size, which may be a unique one. A look whose sides lie differently would not
    /// match the piece's connections, so the piece keeps its own then.
    /// </summary>
    private void RedrawCoverName(CoverElement piece)
    {
        string? name = CoversManager.GetCoverName(Biome, piece.CoverType, piece.Size, unlockKey: null);
        if (CoversManager.GetCoverPrefab(Biome, name, 0)?.Prototype is { } look
            && HexExt.IsPatternsMatch(piece.Pattern, look.GetPattern(), out int rotation))
            (piece.CoverName, piece.Rotation) = (look.GroupName, rotation);
    }
}
