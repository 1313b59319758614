using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Regions.Layouts;
using Oskavel.Game.Features.Regions.Views;

namespace Oskavel.Game.Features.Regions;

/// <summary>A part of the board on which no tile can lie until it is unlocked.</summary>
public sealed class Region(HashSet<HexCoord> hexes, int unlockPrice, bool isUnlocked, RegionDrawer? drawer)
{
    private readonly ReactiveValue<bool> _isAvailable = new();
    private readonly ReactiveValue<bool> _isUnlock = new(isUnlocked);

    /// <summary>False until all regions of the board have been made.</summary>
    public ReadOnlyReactiveValue<bool> IsAvailable => _isAvailable;

    public ReadOnlyReactiveValue<bool> IsUnlock => _isUnlock;

    /// <summary>False while it is being unlocked.</summary>
    public bool IsInteractable { get; internal set; } = true;

    /// <summary>The world position of its central hex.</summary>
    public Vector3 RegionCenter { get; } = RegionExt.GetRegionCenter(hexes);

    public IReadOnlySet<HexCoord> Hexes => hexes;

    public int Size => hexes.Count;

    /// <summary>The stars that the level must have reached. They are not spent.</summary>
    public int UnlockPrice => unlockPrice;

    /// <summary>Whether it is locked and these stars unlock it.</summary>
    public bool CanUnlockWith(int stars) => _isAvailable.Value && !_isUnlock.Value && IsInteractable && stars >= unlockPrice;

    public void SetRegionUnlock(bool isUnlock, bool withAnimation)
    {
        if (isUnlock)
            drawer?.RemoveClouds(withAnimation);
        _isUnlock.Value = isUnlock;
    }

    public void UpdateAvailableState() => _isAvailable.Value = true;
}
