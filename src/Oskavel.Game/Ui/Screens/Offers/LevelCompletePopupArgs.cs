using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.Offers;

public sealed class LevelCompletePopupArgs : PopupArgs
{
    public int LevelId { get; init; }
    public LevelTypes LevelType { get; init; }
    public int SoftRewardCount { get; init; }

    /// <summary>The reward can be doubled by an advertisement.</summary>
    public bool IsAds { get; init; }
}
