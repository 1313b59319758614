namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>How the offer of a reward in place of an interstitial is shown.</summary>
public enum QNRiiPopupState
{
    Closed = 0,

    /// <summary>As an icon at the edge of the screen.</summary>
    Minified = 1,

    Full = 2,
}
