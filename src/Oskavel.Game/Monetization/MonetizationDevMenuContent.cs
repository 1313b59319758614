/*
 * Adds the choice of advertisement mode to the developer menu if a MonetizationManager exists,
 * starting from its current mode.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Monetization;

/// <summary>Chooses how advertisements and purchases are simulated, now and for later starts.</summary>
public sealed class MonetizationDevMenuContent : DevMenuContent
{
    private const string TabName = "ADs";

    public override void AddContent()
    {
        if (FindObjectOfType<MonetizationManager>() is not { } manager)
            return;

        _devMenu.CreateChoice("ADS Mode", Enum.GetValues<AdsModes>(), manager.AdsMode, mode =>
        {
            manager.SetAdsMode(mode);
            // SetAdsMode only stores the mode, so a banner that is already up has to be hidden
            // here.
            if (mode != AdsModes.Full)
                QuendleExt.HideBanner();
        }, TabName);
    }
}
