using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.RewardPopup;

namespace Oskavel.Showcase.Scenes;

/// <summary>The windows of the publisher's SDK one after the other: an offer, its icon, a countdown and two notices.</summary>
public sealed class PublisherWindowsScene : IShowcaseScene
{
    public string Name => "Publisher windows";

    public void Build(Runtime runtime)
    {
        UiNode canvas = ShowcaseCanvas.Add(runtime, "A9C9A4");
        QuendleAssets templates = QuendleAssets.Instance;
        QuendleRiiPopup offer = templates.QuendleRiiPopup.Create(canvas);
        offer.Object.SetActive(true);
        QuendleInterstitialCirclePopup countdown = templates.QuendleInterstitialCirclePopup.Create(canvas);
        SceneObject[] windows =
        [
            offer.PopupRoot, offer.IconRoot, countdown.Object,
            templates.QuendleRiiNotification.Create(canvas).Object, templates.QuendleRiiSkipNotification.Create(canvas).Object,
        ];
        int shown = 0;
        Button next = canvas.AddButton("Next", () =>
        {
            windows[shown].SetActive(false);
            shown = (shown + 1) % windows.Length;
            windows[shown].SetActive(true);
        });
        ((UiNode)next.Object).At(Align.BottomRight, new Vector2(160, 72), new Vector2(-24, 24));
        runtime.World.Scene.Add("Clock").Add(new Clock([countdown.Countdown, .. offer.Countdowns]));
    }

    /// <summary>Counts down over and over.</summary>
    private sealed class Clock(IReadOnlyList<CountdownRing> rings) : Component
    {
        private const float Duration = 5;

        protected override void OnFrame()
        {
            float left = Duration - Runtime.Current.Clock.Time % Duration;
            foreach (CountdownRing ring in rings)
                ring.SetRemainingTime(left, Duration);
        }
    }
}
