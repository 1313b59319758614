using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Regions;

public sealed class RegionUnlockForAdsPopupArgs : PopupArgs
{
    public string HeaderText { get; init; } = "";

    /// <summary>The keys that the region asks for.</summary>
    public int KeysCount { get; init; }
}
