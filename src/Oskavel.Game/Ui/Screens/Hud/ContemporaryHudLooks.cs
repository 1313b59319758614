/*
 * Builds the node trees of the level bar, the reward bar and the tile counter, then hands the
 * parts that change to a component that drives them. Each public method fills the place it is
 * given. The private helpers nest a track in a pill and put fillings and labels on the track, with
 * sizes derived from the shared heights. Nothing is kept here after a call: the texts start out
 * empty, and the live values come from the component added last. The fixed offsets count on places
 * of the sizes declared at the top.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using Oskavel.Game.Ui.Screens.Hud.Counters;
using static Oskavel.Game.Ui.Screens.ContemporaryLooks;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Builds the counters of the Contemporary skin, each on a node of its size.</summary>
internal static class ContemporaryHudLooks
{
    public static readonly Vector2 LevelBarSize = new(330, Height);

    /// <summary>Narrow enough to fit between the goals and the tiles in an upright window.</summary>
    public static readonly Vector2 RewardBarSize = new(222, Height + TagDrop);

    public static readonly Vector2 TilesSize = new(132, Height);

    /// <summary>
    /// The heights nest around a common middle: a pill leaves (76 - 56) / 2 = 10 free on both sides
    /// of the bar, and a track (56 - 34) / 2 = 11 inside the pill. Half of a height serves as
    /// radius, which makes the ends round.
    /// </summary>
    private const float Height = 76, PillHeight = 56, TrackHeight = 34;

    /// <summary>How far the tags of the reward bar hang below it.</summary>
    private const float TagDrop = 14;

    /// <summary>The level's number on a medal, and from there a bar of stars.</summary>
    public static void AddLevelBar(this UiNode place)
    {
        UiNode shown = place.AddChild("Bar").Fill();
        UiNode pill = AddSlimPill(shown, left: 36, right: 0);
        // In a place 330 wide the pill is 330 - 36 = 294 and the track 294 - 44 - 58 = 192. The 58
        // on the right keep the track clear of the star and the won medal.
        UiNode track = AddTrack(pill, left: 44, right: 58);
        FillRectSize preview = AddFilling(track, "Preview", Color.Parse("C4E89A"));
        // Filling and highlight share this node, so that both can be switched together as
        // GameProgressLine. The preview lies directly on the track and is not switched with them.
        UiNode line = track.AddChild("On the way").Fill();
        FillRectSize progress = AddFilling(line, "Filling", Gold);
        // Fully transparent until its "Shine" tween fades the image to 0.55 and back, 0.2 seconds
        // each way. The image is on the coloured child, which is why the tween looks for it in the
        // children.
        FillRectSize highlight = AddFilling(line, "Highlight", Color.White.WithAlpha(0));
        UiNode full = track.AddBackground(Enamel(Leaf, TrackHeight / 2), "Won line").Fill();
        Label label = AddBarLabel(track);

        UiNode star = pill.AddIcon("star", 44).Node.At(Align.Right, new Vector2(44), new Vector2(-9, 2));
        star.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Star });
        // Shares its middle with the star: 5 + 52 / 2 and 9 + 44 / 2 both lie 31 from the pill's
        // right end. The larger medal therefore spans the star's whole width.
        UiNode won = pill.AddMedal(52, Leaf, "Won").Node.At(Align.Right, new Vector2(52), new Vector2(-5, 1));
        won.AddIcon("check", 26);

        UiNode medals = shown.AddChild("Medals").At(Align.Left, new Vector2(Height));
        // The three medals have the same size and place, since only their colour tells the kinds
        // of level apart. Each goes to the component as a root of its own.
        UiNode normal = medals.AddMedal(Height, Terracotta, "Normal").Node, extra = medals.AddMedal(Height, Lake, "Special").Node;
        UiNode hard = medals.AddMedal(Height, Plum, "Hard").Node;
        // Belongs to the common parent and not to one medal, so a single label serves all three
        // kinds. The inset of 14 leaves 76 - 28 = 48 for the number, on one line.
        Label number = medals.AddText("", OnColor(Theme.Current.Heading));
        number.Node.Fill(new Insets(14));
        (number.FitsRoom, number.Wraps) = (true, false);

        // The component gets the label for its text and the label's parent, the whole tag, to show
        // and pulse. Both must come from the same tag.
        Label gain = AddGain(track, Align.Right, Vector2.Zero);
        place.Add(new LevelProgressIndicatorContemporary
        {
            VisualRoot = shown,
            NormalLevelRoot = normal,
            ExtraLevelRoot = extra,
            HardLevelRoot = hard,
            LevelNumberLabel = number,
            ProgressLabel = label,
            ProgressRect = progress,
            ProgressHighlightRect = highlight,
            ProgressRewardRect = preview,
            GameProgressLine = line,
            CompleteProgressLine = full,
            ProgressHighlightAnim = highlight.Object.Add(
                new AuthoredTween("Shine", static shine => shine.RequireInChildren<Image>().FadeTo(0.55f, 0.2f).Loop(2, LoopKind.BackAndForth))),
            ProgressStarAnim = star.AddPulse(0.25f),
            RewardIndicatorRoot = gain.Object.Parent!,
            RewardLabel = gain,
            ProgressRewardShowAnim = ((UiNode)gain.Object.Parent!).AddPulse(0.3f),
            CompleteRoot = won,
            CompleteTweenAnim = won.AddPulse(0.4f),
        });
    }

    /// <summary>A bar of stars that ends in a medal with the next reward. Returns the node of its component.</summary>
    public static UiNode AddRewardBar(this UiNode place, bool isEnableWithGoals)
    {
        UiNode holder = place.AddChild(isEnableWithGoals ? "With goals" : "Without goals").Fill();
        // Keeps TagDrop free for the hanging tags: of a place 90 high, 76 remain, which is the
        // Height that the pill and the medal are measured for.
        UiNode shown = holder.AddChild("Bar").Fill(new Insets(0, TagDrop, 0, 0));
        UiNode pill = AddSlimPill(shown, left: 0, right: 36);
        // In a place 222 wide the pill is 222 - 36 = 186 and the track 186 - 52 - 40 = 94, between
        // the star on the left and the medal, which overlaps the pill's right end.
        UiNode track = AddTrack(pill, left: 52, right: 40);
        FillRectSize progress = AddFilling(track, "Filling", Color.Parse("8FD8EE"));
        Label label = AddBarLabel(track);
        UiNode star = pill.AddIcon("star", 40).Node.At(Align.Left, new Vector2(40), new Vector2(10, 2));

        UiNode medal = shown.AddMedal(Height, Ivory).Node.At(Align.Right, new Vector2(Height));
        medal.Add<ScoreRewardTarget>();
        Image reward = medal.AddIcon("gift", 44);
        Label amount = medal.AddTag("", Lake, "Amount");
        amount.PlaceTag(Align.BottomRight, new Vector2(0, -TagDrop));

        Label gain = AddGain(shown, Align.BottomLeft, new Vector2(4, -TagDrop));
        // The component sits on the holder while VisualRoot is a child of it, so hiding the bar
        // does not switch off the object that has to show it again.
        holder.Add(new ScoreRewardProgressContemporary
        {
            IsEnableWithGoals = isEnableWithGoals,
            VisualRoot = shown,
            ProgressText = label,
            ProgressRect = progress,
            RewardCountRoot = gain.Object.Parent!,
            RewardCountText = gain,
            RewardImage = reward,
            RewardAmountRoot = amount.Object.Parent!,
            RewardAmountText = amount,
            ProgressStarAnim = star.AddPulse(0.25f),
            ProgressRewardShowAnim = ((UiNode)gain.Object.Parent!).AddPulse(0.3f),
            RewardCompleteAnim = medal.AddPulse(0.35f),
            HideAnimation = shown.AddHide(),
        });
        return holder;
    }

    /// <summary>A tile with the number of those that are left, which turns red when they run low.</summary>
    public static void AddTilesCounter(this UiNode place)
    {
        place.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Tile });
        UiNode shown = place.AddChild("Counter").Fill();
        UiNode pill = AddSlimPill(shown, left: 20, right: 0);
        UiNode field = pill.AddBackground(Enamel(Leaf, 20), "Field").Fill(new Insets(38, 9, 7, 7));
        // The red field and its label lie in the same field as the white label. The component gets
        // them separately and can change between the two looks, while the "Warning" pulse on the
        // field moves both.
        UiNode red = field.AddBackground(Enamel(Color.Parse("FFDDD2"), 20), "Few").Fill();
        Label white = AddBarLabel(field, OnColor(Theme.Current.Heading));
        Label redText = AddBarLabel(field, Theme.Current.Heading with { Color = Color.Parse("DB3528") });
        shown.AddIcon("tile", 62).Node.At(Align.Left, new Vector2(62));
        // An invisible image over the whole counter, so that a tap anywhere on it reaches the
        // button. HintButton looks for that button on its own object and does nothing without one.
        shown.Add<Image>(catcher => catcher.Alpha = 0);
        shown.Add<Button>();
        shown.Add(new HintButton { HintType = HintTypes.TilesIndicator });

        // A child of the place and not of the counter, so it can still be seen when the counter
        // itself is hidden.
        Label none = place.AddTag(Localization.LocalizeCode("hud_no_tiles"), Berry, "No tiles");
        place.Add(new TurnsIndicatorContemporary
        {
            VisualRoot = shown,
            WhiteCounterText = white,
            RedBack = red,
            RedCounterText = redText,
            RedCounterAnim = field.AddPulse(0.25f, "Warning"),
            TilesCounter = shown,
            OutOfTiles = none.Object.Parent!,
            IncreaseAnimation = shown.AddPulse(0.16f, "More"),
            DecreaseAnimation = white.Node.AddPulse(-0.14f, "Fewer"),
        });
    }

    private static UiNode AddSlimPill(UiNode parent, float left, float right) => parent
        .AddBackground(Theme.Current.Pill.WithRadius(PillHeight / 2), "Pill")
        .Fill(new Insets(left, (Height - PillHeight) / 2, right, (Height - PillHeight) / 2));

    /// <summary>
    /// The insets of 12 and 10 keep the height at 34 but set the track one unit off the pill's
    /// middle.
    /// </summary>
    private static UiNode AddTrack(UiNode pill, float left, float right) => pill
        .AddBackground(Theme.Current.Track.WithRadius(TrackHeight / 2), "Track")
        .Fill(new Insets(left, (PillHeight - TrackHeight) / 2 + 1, right, (PillHeight - TrackHeight) / 2 - 1));

    /// <summary>The filling is cut off instead of squeezed, so that a short one keeps the track's round end.</summary>
    private static FillRectSize AddFilling(UiNode track, string name, Color color)
    {
        UiNode filling = track.AddChild(name).Fill();
        filling.Add<Mask>();
        // Takes the track's size as it is at this moment, so the track must be laid out before its
        // fillings are added. Only the masked parent is resized later; the colour keeps its full
        // length.
        filling.AddBackground(Enamel(color, TrackHeight / 2), "Colour").At(Align.Left, track.Size);
        return filling.Add(new FillRectSize { RectTransform = filling });
    }

    private static Label AddBarLabel(UiNode bar, TextStyle? style = null)
    {
        Label label = bar.AddText("", style ?? Theme.Current.Heading with { Size = Theme.Current.Body.Size });
        // The negative inset gives the text 4 units more than the bar on either side, so that
        // fitting it into its room does not make it needlessly small.
        label.Node.Fill(new Insets(8, -4));
        (label.FitsRoom, label.Wraps) = (true, false);
        return label;
    }

    /// <summary>What the pending tile would add.</summary>
    private static Label AddGain(UiNode parent, Align place, Vector2 offset)
    {
        Label gain = parent.AddTag("", Leaf, "Gain");
        gain.PlaceTag(place, offset);
        return gain;
    }
}
