/*
 * Puts a row of buttons along the bottom of a canvas, and a click on one opens a popup or notice
 * of the publisher's SDK. The lambdas fetch the popup instance when clicked, not while the scene
 * is built.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Showcase.Scenes;

/// <summary>A button for each window of the publisher's SDK: an offer, its icon, a countdown and two notices.</summary>
public sealed class PublisherWindowsScene : IShowcaseScene
{
    private const int Seconds = 10;

    public string Name => "Publisher windows";

    public void Build(Runtime runtime)
    {
        UiNode buttons = ShowcaseCanvas.Add(runtime, "A9C9A4").AddChild("Buttons").AlongBottom(80, above: 24);
        buttons.Add<RowLayout>(row => (row.Spacing, row.Align) = (8, Align.Center));
        // One reward object is shared by the Offer, Icon and Granted buttons, so a change to it
        // would show in all three.
        var reward = new RCRiiRewardItemDTO { type = (int)QNRiiRewardType.Soft, amount = 50 };
        Add("Offer", () => QuendleRiiPopup.GetInstance().Show(reward, Seconds, popupFirst: true, null, null, fromInter: false));
        // Differs from Offer in popupFirst alone, which makes the same popup start from its icon.
        Add("Icon", () => QuendleRiiPopup.GetInstance().Show(reward, Seconds, popupFirst: false, null, null, fromInter: false));
        Add("Soon", () => QuendleInterstitialCirclePopup.GetInstance().ShowPopup("showcase", null, Seconds));
        Add("Granted", () => QuendleRiiNotification.GetInstance().Show(reward, null));
        // A skip goes through its own notification instance and needs a reward of type Skip
        // instead of the shared one.
        Add("Skipped", () => QuendleRiiNotification.GetSkipInstance().Show(new RCRiiRewardItemDTO { type = (int)QNRiiRewardType.Skip }, null));

        void Add(string text, Action show) => buttons.AddButton(text, show).Node.SizeDelta = new Vector2(134, 72);
    }
}
