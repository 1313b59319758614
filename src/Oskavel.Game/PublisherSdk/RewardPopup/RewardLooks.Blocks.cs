/*
 * Builds the blocks that fill the rows of the SDK's reward windows: pictures, texts, reward icons,
 * countdowns and ad buttons. Each builder makes its nodes first and then adds a Customizable
 * component that points at them, which is what lets a layout change the parts later. Images and
 * labels come from two shared helpers that set the node's name and the defaults. One table of
 * rewards feeds both the icons and the text patterns, so the two cover the same types.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Customizable;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

internal static partial class RewardLooks
{
    /// <summary>
    /// A type may stand here only once, as the dictionary built in AddRewardIcon throws on a
    /// duplicate key. Custom, Lootbox and Empty have an icon but no pattern code.
    /// </summary>
    private static readonly (QNRiiRewardType Type, string Icon, string PatternCode)[] Rewards =
    [
        (QNRiiRewardType.Soft, "coin", "qn_reward_soft"),
        (QNRiiRewardType.Hard, "gem", "qn_reward_hard"),
        (QNRiiRewardType.Skip, "ticket", "qn_reward_skip"),
        (QNRiiRewardType.RemoveBanner, "shield", "qn_reward_no_banner"),
        (QNRiiRewardType.RemoveAd, "shield", "qn_reward_no_ads"),
        (QNRiiRewardType.Custom, "star", ""),
        (QNRiiRewardType.Lootbox, "chest", ""),
        (QNRiiRewardType.Empty, "gift", ""),
    ];

    private static void AddPicture(UiNode row, string icon, float side)
    {
        Image picture = AddImage(row, "Picture", icon, side);
        picture.Node.Add(new CustomizableImage { TargetImage = picture });
    }

    private static void AddText(UiNode row, string name, string code, TextStyle style)
    {
        Label label = AddLabel(row, name, Quendle.getLocalizedString(code), style);
        label.Node.Add(new CustomizableText { TargetText = label, TargetOutline = label.Get<OutlineEffect>(), LocalizationCode = code });
    }

    /// <summary>
    /// The label starts empty because the reward is not known while the window is built; the
    /// patterns go to the component, one for each entry of the table.
    /// </summary>
    private static void AddRewardText(UiNode row, TextStyle style)
    {
        Label label = AddLabel(row, "Amount", "", style);
        label.Node.Add(new CustomizableRewardText
        {
            TargetText = label,
            TargetOutline = label.Get<OutlineEffect>(),
            TextPatterns = [.. Rewards.Select(static reward => new RCRiiRewardTextPatternDTO { type = reward.Type, localization_code = reward.PatternCode })],
        });
    }

    /// <summary>
    /// The image starts without a sprite and disabled. The component is returned because an ad
    /// button has to place it, hide it and keep a reference to it.
    /// </summary>
    private static CustomizableRewardIcon AddRewardIcon(UiNode parent, float side)
    {
        Image image = AddImage(parent, "RewardIcon", null, side);
        return image.Node.Add(new CustomizableRewardIcon
        {
            TargetImage = image,
            Icons = Rewards.ToDictionary(static reward => reward.Type, static reward => Sprites.Get(reward.Icon)),
        });
    }

    private static void AddTimer(UiNode row)
    {
        CountdownRing ring = CountdownRing.AddTo(row, Vector2.Zero);
        // The size is taken from the track before the border is made, since the border's radius is
        // half of this node's width.
        var node = (UiNode)ring.Object;
        (node.Name, node.SizeDelta) = ("Timer", ring.Track.Node.SizeDelta);
        Image border = node.AddPanel(new PanelStyle(new PanelShape { Radius = node.Size.X / 2, Ring = 2 }, Color.Clear), "Border");
        border.Node.Fill();
        ring.TimerText.Wraps = false;
        OutlineEffect.AddTo(ring.TimerText);
        // The pattern {1} shows the seconds alone, without the label that {0} would stand for.
        node.Add(new CustomizableTimer
        {
            TargetText = ring.TimerText,
            TargetBackground = ring.Track,
            TargetLine = ring.ProgressBar,
            TargetBorder = border,
            TextPattern = "{1}",
        });
    }

    // The parts are anchored and not laid out, so that a layout can move each. Those without content wait for a layout's.
    private static void AddAdButton(UiNode row, string name, string titleCode, ButtonStyle style, AdType adType)
    {
        // A rewarded button gets the play icon, a visible reward icon and a narrower title; the
        // other kind leaves that room to the title.
        bool isRewarded = adType == AdType.Rewarded;
        UiNode node = row.AddPanel(style.Face, name).Node;
        node.SizeDelta = new Vector2(500, 80);
        OutlineEffect.AddTo(node, style.Face);
        Button button = node.Add<Button>();
        Theme.ButtonMade?.Invoke(button);

        // The side margins leave 500 - 44 = 456 across for the parts, and the bottom margin keeps
        // them off the lip of the face.
        UiNode face = node.AddChild("Face").Fill(new Insets(22, style.Face.Shape.Lip, 22, 0));
        CustomizableRewardIcon rewardIcon = AddRewardIcon(face, 46);
        ((UiNode)rewardIcon.Object).At(Align.Right, new Vector2(46));
        // Only hidden, not left out: the component below refers to it in both cases.
        rewardIcon.Object.SetActive(isRewarded);
        // On a rewarded button the 456 are shared out so that nothing overlaps: top icon 0 to 32,
        // title 44 to 300, reward text 308 to 404, reward icon 410 to 456. Change one margin and
        // the neighbouring ones have to follow.
        node.Add(new CustomizableAdButton
        {
            Button = button,
            AdButtonAction = AdButtonAction.Watch,
            AdType = adType,
            IconTop = Icon("IconTop", isRewarded ? "play" : null, Align.Left, 32),
            IconMiddle = Icon("IconMiddle", null, Align.TopRight, 24),
            IconBottom = Icon("IconBottom", null, Align.BottomLeft, 24),
            TitleText = Text("Title", Quendle.getLocalizedString(titleCode), 1, isRewarded ? new Insets(44, 12, 156, 12) : new Insets(44, 12), Align.Center),
            BodyText = Text("Body", "", 0.55f, new Insets(44, 0), Align.Bottom),
            RewardText = Text("Reward", "", 1, new Insets(308, 12, 52, 12), Align.Right),
            RewardIcon = rewardIcon,
        });

        Image Icon(string part, string? icon, Align place, float side)
        {
            Image image = AddImage(face, part, icon, side);
            image.Node.At(place, new Vector2(side));
            return image;
        }

        // The scale is relative to the button's own text style, so the body is written at 0.55 of
        // the title's size. Long texts have to stay on one line within their margins.
        Label Text(string part, string text, float scale, Insets margins, Align align)
        {
            Label label = AddLabel(face, part, text, style.Text with { Size = style.Text.Size * scale });
            label.FitsRoom = true;
            label.Wraps = false;
            label.Overflow = Overflow.Dots;
            label.Align = align;
            label.Node.Fill(margins);
            return label;
        }
    }

    /// <summary>
    /// Without an icon the image is disabled but its node keeps its name and size, so it can be
    /// filled later. It takes no hits, which leaves presses to the button around it.
    /// </summary>
    private static Image AddImage(UiNode parent, string name, string? icon, float side) =>
        parent.AddChild(new UiNode(name) { SizeDelta = new Vector2(side) }).Add<Image>(image =>
        {
            image.Sprite = icon == null ? null : Sprites.Get(icon);
            image.Enabled = icon != null;
            image.KeepsAspect = true;
            image.TakesHits = false;
        });

    private static Label AddLabel(UiNode parent, string name, string text, TextStyle style)
    {
        Label label = parent.AddText(text, style);
        label.Node.Name = name;
        label.ReadsMarks = false; // The publisher's layout can replace the text.
        OutlineEffect.AddTo(label);
        return label;
    }
}
