/*
 * Builds the medals that the Contemporary skin shows over its map. Configs pairs each mix of type,
 * state, cover range and layout flag with a template, and Item hands that list to a
 * LevelItemContemporary, which rents the first entry that fits its level while it is in view.
 * Build leaves the texts empty; the element's Init and SetCompletionPercent fill them for the
 * level at hand.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Screens.Hud;
using static Oskavel.Game.Ui.Screens.ContemporaryLooks;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>The medals that stand for levels in the Contemporary skin: an emblem for each type, a colour for each state.</summary>
internal static class LevelMedals
{
    /// <summary>
    /// A null icon stands for a numbered medal, and Build also ties the corner signs and the idle
    /// pulse to it.
    /// </summary>
    private static readonly (LevelTypes Type, string? Icon, Color Open)[] Types =
    [
        (LevelTypes.Main, null, Terracotta), (LevelTypes.Extra, "crown", Plum), (LevelTypes.Bonus, "gift", Gold), (LevelTypes.Predefined, "map", Lake),
    ];

    /// <summary>
    /// Types without signs need all four cover and layout variants too, because a level that
    /// matches no entry gets no medal. The ranges meet without overlap: 4 covers fall in the first,
    /// 5 in the second. Types must stay above this field, since static fields are set in textual
    /// order.
    /// </summary>
    private static readonly IReadOnlyList<LevelItemContemporary.StateConfig> Configs =
    [
        .. from type in Types
           from state in Enum.GetValues<LevelStates>()
           from hasManyCovers in (bool[])[false, true]
           from hasLayout in (bool[])[false, true]
           select new LevelItemContemporary.StateConfig(
               type.Type,
               state,
               hasManyCovers ? (LevelSign.MostCoversWithoutSign + 1, int.MaxValue) : (0, LevelSign.MostCoversWithoutSign),
               hasLayout,
               NodeTemplate.Of($"{type.Type} {state}", node => Build(node, type.Icon, state, type.Open, hasManyCovers, hasLayout))),
    ];

    public static readonly ITemplate<LevelItemBase> Item =
        new Template<LevelItemBase>("Level", root => root.Add(new LevelItemContemporary { StateConfigs = Configs }));

    /// <param name="icon">Null for a medal that shows the level's number.</param>
    private static LevelItemUIContemporary Build(UiNode node, string? icon, LevelStates state, Color open, bool hasManyCovers, bool hasLayout)
    {
        bool isOpen = state == LevelStates.Unlocked, isNext = isOpen && icon == null;
        float side = isNext ? 132 : state == LevelStates.Locked ? 84 : 102;
        node.SizeDelta = new Vector2(side);
        node.Add<Image>(catcher => catcher.Alpha = 0);

        // The next level gets a centred pale glow about 251 wide. The others get a dark shade,
        // lowered by a tenth of their side, as a shadow.
        Image shade = node.AddIcon("skin/halo", side * (isNext ? 1.9f : 1.35f));
        shade.Color = isNext ? Color.Parse("FFF0B0") : Color.Parse("22301880");
        shade.Node.AnchoredPosition = new Vector2(0, isNext ? 0 : -side / 10);

        // Appear scales the body, while Locked and Idle scale the medal inside it, so they don't
        // fight over one scale. The halo lies outside both and keeps still.
        UiNode body = node.AddChild("Body").Fill();

        // The pale rim sets it off from land of its own colour.
        UiNode medal = body.AddMedal(side, Ivory).Node;
        // A locked medal stays a bare rim. An unlocked one takes the colour of its type, and a
        // completed one is Leaf whatever its type.
        if (state != LevelStates.Locked)
            medal.AddMedal(side * 0.86f, isOpen ? open : Leaf, "Face").Node.AnchoredPosition = new Vector2(0, side / 64);
        TextStyle text = isNext ? Theme.Current.Title : Theme.Current.Heading;
        Label? number = icon != null ? null : medal.AddText("", state == LevelStates.Locked ? text with { Color = Theme.Current.Small.Color } : OnColor(text));
        number?.Node.Fill(new Insets(side / 5));
        number?.FitsRoom = true;
        number?.Wraps = false;
        if (icon != null)
            medal.AddIcon(icon, side / 2, state == LevelStates.Locked ? Theme.Current.Small.Color : Color.White);

        if (!isOpen)
            AddSign(medal, Align.BottomRight, state == LevelStates.Locked ? "lock" : "check", state == LevelStates.Locked ? Theme.Current.Small.Color : Theme.Current.BrightAccent);
        if (hasLayout && icon == null)
            AddSign(medal, Align.TopLeft, LevelSign.Layout.Icon, LevelSign.Layout.Color);
        if (hasManyCovers && icon == null)
            AddSign(medal, Align.TopRight, LevelSign.ManyCovers.Icon, LevelSign.ManyCovers.Color);

        // Only an unlocked level can be in progress. SetCompletionPercent hides the tag again
        // while there is no save.
        Label? progress = isOpen ? medal.AddTag("", Lake, "Progress") : null;
        return node.Add(new LevelItemUIContemporary
        {
            LevelButton = node.Add<Button>(button => Theme.Current.ButtonMade?.Invoke(button)),
            LevelNumText = number,
            ProgressRoot = progress?.PlaceTag(Align.Bottom, new Vector2(0, -12)),
            ProgressText = progress,
            AppearAnim = body.Add(new AuthoredTween("Appear", static thing => thing.PunchScale(new Vector3(0.35f), 0.6f, vibrato: 5, elasticity: 0.5f))),
            LockedAnim = medal.Add(new AuthoredTween("Locked", static thing => thing.ShakeScale(0.3f, 0.3f))),
            IdleAnim = isNext
                ? medal.Add(new AuthoredTween("Idle", static thing => thing.ScaleTo(1.08f, 0.6f).Ease(Ease.InOutSine).Loop(2, LoopKind.BackAndForth)))
                : null,
        });
    }

    /// <summary>
    /// A radius of 16 is half the side of 32, which rounds the pill into a circle.
    /// </summary>
    private static void AddSign(UiNode medal, Align corner, string icon, Color color) =>
        medal.AddBackground(Theme.Current.Pill with { Shape = Theme.Current.Pill.Shape with { Radius = 16, Lip = 0, Shadow = 4, ShadowDrop = 2 } }, "Sign")
            .At(corner, new Vector2(32))
            .AddIcon(icon, 18, color);
}
