using Oskavel.Engine.Effects;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>The glow that tells how rare a tile is.</summary>
public sealed class HexRarityIndicator : Component
{
    private IDisposable? _subscription;
    private CoverRarityTypes _rarity;
    private bool _isHidden;

    /// <summary>The hex that it belongs to from the start.</summary>
    public HexBase? Hex { get; set; }

    public IReadOnlyList<RarityConfig> Configs { get; init; } = [];

    protected override void OnWake()
    {
        if (Hex != null)
            SetHex(Hex);
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    /// <summary>Follows the tile of a hex from now on.</summary>
    public void SetHex(HexBase? hex)
    {
        _subscription?.Dispose();
        _subscription = hex?.OnHexCoverDataUpdatedAsObservable().Subscribe(data => SetTileType(data?.TileType ?? CoverRarityTypes.Common));
        if (hex != null)
            SetTileType(hex.HexCoverData?.TileType ?? CoverRarityTypes.Common);
    }

    public void SetTileType(CoverRarityTypes rarity)
    {
        _rarity = rarity;
        UpdateVisual();
    }

    public void Show(bool isShown)
    {
        _isHidden = !isShown;
        UpdateVisual();
    }

    public void UpdateVisual()
    {
        foreach (RarityConfig config in Configs)
        {
            config.Root.SetActive(!_isHidden && config.Rarity == _rarity);
            config.Glow?.Play();
        }
    }

    /// <summary>What is shown for one rarity.</summary>
    public sealed record RarityConfig(CoverRarityTypes Rarity, SceneObject Root, ParticleSystem? Glow = null);
}
