using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>Stands in for the publisher's banner while its SDK is not in use, as long as both of its stored switches are on.</summary>
public sealed class DevAdsBanner : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();

    protected override void OnWake()
    {
        if (QuendleExt.IsQuendleEnabled)
            return;

        UiNode visualRoot = ((UiNode)Object).AddPanel(DevLooks.Row, "Developer banner").Node.At(Align.Bottom, new Vector2(640, 100));
        visualRoot.AddText("Simulated banner", DevLooks.Body).Node.Fill();
        var ads = GameModel.GetBoolParam("DevAdsEnabled", false);
        var banner = GameModel.GetBoolParam("AdsDevBannerEnabled", false);
        ads.Merge(banner).Subscribe(_ => visualRoot.SetActive(ads.Value && banner.Value)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
