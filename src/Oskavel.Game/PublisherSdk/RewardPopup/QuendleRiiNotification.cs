using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.PublisherSdk.RewardPopup.Customizable;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>A short notice that an offered reward was granted, or that the advertisement was skipped.</summary>
public sealed class QuendleRiiNotification : Component
{
    private const float DefaultDuration = 2f;

    private IDisposable? _hiding;

    /// <summary>What is shown and hidden; null for the component's own object.</summary>
    public SceneObject? Root { get; init; }

    public RiiDynamicLayoutBuilder? DynamicLayoutBuilder { get; init; }

    private static Slots Live => Runtime.Current.Static<Slots>();

    /// <summary>The notice of a granted reward. Throws when its template is missing.</summary>
    public static QuendleRiiNotification GetInstance() =>
        GetOrCreate(ref Live.Granted, QuendleAssets.Instance.QuendleRiiNotification, "[QuendleRiiNotification]");

    /// <summary>The notice of a skipped advertisement. Throws when its template is missing.</summary>
    public static QuendleRiiNotification GetSkipInstance() =>
        GetOrCreate(ref Live.Skipped, QuendleAssets.Instance.QuendleRiiSkipNotification, "[QuendleRiiSkipNotification]");

    /// <summary>Shows it for two seconds of real time from now, also when it is already shown.</summary>
    public void Show(RCRiiRewardItemDTO? reward, RCRiiUiCustomizationDTO? uiConfig)
    {
        if (reward == null)
            return;

        try
        {
            DynamicLayoutBuilder?.BuildOrBind(uiConfig, reward, null);
        }
        catch (Exception error)
        {
            RiiErrors.Report($"RII notification UI setup failed: {error}", "notif_icon", error.ToString());
            return;
        }

        PublisherCanvas canvas = PublisherCanvas.Instance;
        canvas.SetShown(Root ?? Object, true);
        _hiding?.Dispose();
        _hiding = Runtime.Current.Timers.After(DefaultDuration, () => canvas.SetShown(Root ?? Object, false), realTime: true);
    }

    protected override void OnDestroy() => _hiding?.Dispose();

    private static QuendleRiiNotification GetOrCreate(ref QuendleRiiNotification? slot, ITemplate<QuendleRiiNotification>? template, string name) =>
        slot.Alive() ? slot : slot = PublisherCanvas.Instance.Keep(
            template?.Create() ?? throw new NotImplementedException("The RII notification template is not configured."), name);

    private sealed class Slots
    {
        public QuendleRiiNotification? Granted;
        public QuendleRiiNotification? Skipped;
    }
}
