/*
 * Lays out the nodes of the level screen and stores the ones that the rest of the class later
 * switches, fades or hides. Build makes the HudLayout first, since the counters take their places
 * from it, then adds one of two sets of counters and the parts that both sets share. Each helper
 * wires its indicator component to the nodes it has just made. Whatever has to go at the end of a
 * level is put into _fadeOutTargets, and whatever may give way to the choice of super tiles into
 * _hideOnSuperTilesSelect. ChooseIndicators then switches the stored indicators by the kind of
 * level.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Ui.Screens;

/// <summary>
/// One strip along the top: stars on the left, tiles on the right, and the next reward in a ring between them. Below, what the
/// player's thumbs do: confirm a tile, and move the view.
/// </summary>
public sealed partial class GameScreen
{
    internal static readonly Vector2 TilesSize = new(146, HudLooks.PillHeight);

    /// <summary>
    /// The width also sets the length of the track in AddLevelProgress: 200 - 84 = 116.
    /// </summary>
    private static readonly Vector2 StarsSize = new(200, HudLooks.PillHeight);

    /// <summary>
    /// Null until the first line of Build, so no helper that asks for a place may run before that.
    /// </summary>
    private HudLayout _hud = null!;

    /// <summary>Puts a feature's piece into its place and returns its node.</summary>
    public UiNode AddPiece(HudPiece piece)
    {
        UiNode node = _hud.Add(piece);
        // Fade walks this list at the end of a level, stops input on each node and, unless the
        // player stays on the level, fades it out.
        if (piece.FadesAtLevelEnd)
            _fadeOutTargets.Add(node);
        // Added without a check, because the handler of the selection skips nodes that carry no
        // IHideOnSuperTileSelection.
        _hideOnSuperTilesSelect.Add(node);
        return node;
    }

    /// <summary>
    /// Both branches for the counters have to fill the same indicator fields, because
    /// ChooseIndicators calls SetActive on them without a null check.
    /// </summary>
    protected override void Build(UiNode root)
    {
        _hud = root.Add<HudLayout>();
        // The group sits on the root itself, so its alpha covers the whole screen, which stays
        // invisible until OnShow restarts the tween below.
        Group all = root.Add(new Group { Alpha = 0 });
        // Fade also plays this tween backwards. It starts that ShowDuration before
        // LevelEndDuration is over, so that the screen is gone just as that time ends.
        _showAnimation = root.Add(new AuthoredTween("Show", _ => all.FadeTo(1, ShowDuration).OnRealTime()));
        if (ConfigAssets.Get<UIManagerConfig>().GetUISetType() == UISetTypes.Classic)
            AddClassicCounters(root);
        else
            AddContemporaryCounters();
        _bonusHorizontalBar = AddBonusBar();
        AddHand(root);
        UiNode queue = root.AddChild("Queue of tiles").Fill();
        TileHandTooltips.AddTo(queue);
        _fadeOutTargets.Add(queue); // Or they would explain tiles that have gone.
        root.Add(new PlayModesUI { Configs = [new(GameHandlingModes.Queue, queue)] });
        // Made before the confirm bar, which creates its two selection panels under this node.
        UiNode blueprints = root.AddChild("Choice of a blueprint").Fill();
        AddConfirmBar(blueprints);
        AddCameraControls();
        AddMessage();
        foreach (HudPiece piece in ConfigAssets.Get<UIManagerConfig>().GetUISetConfiguration().HudPieces)
            AddPiece(piece);
        // Has to come after the other parts are added, or those made later than the blueprints
        // node could lie over the selection panels.
        blueprints.MoveToFront();
    }

    /// <summary>
    /// The level progress is laid into the place of the stars, so the two and the coins share one
    /// spot. ChooseIndicators decides which of them is seen: on a level without goals, the progress
    /// for Main, the plain stars for Endless and the coins for Bonus.
    /// </summary>
    private void AddClassicCounters(UiNode root)
    {
        _levelProgressIndicator = AddLevelProgress(AddStars(hasReward: true));
        _bonusRoundIndicator = AddRing();
        AddTiles();
        AddStack(root);
    }

    /// <summary>
    /// The plain stars and the coins both fill one place. Only that place joins the fade list,
    /// because fading it takes along whatever lies in it, also a level progress that is added
    /// later.
    /// </summary>
    private UiNode AddStars(bool hasReward)
    {
        UiNode place = _hud.Add("Stars", HudPlaces.TopLeft, 0, StarsSize);
        _fadeOutTargets.Add(place);
        _levelProgressSimpleIndicator = AddPlainStars(place, hasReward);
        _levelBonusIndicator = AddCoins(place);
        return place;
    }

    /// <summary>
    /// The component goes on the holder and gets the pill as its VisualRoot, so the pill can be
    /// switched off while the node that carries the component stays active.
    /// </summary>
    private static UiNode AddLevelProgress(UiNode place)
    {
        UiNode holder = place.AddChild("Level progress").Fill();
        UiNode pill = holder.AddPill().Fill();
        pill.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Star });

        // This node and the one for "Won" both fill the pill and overlap. They are handed over as
        // ProgressRoot and CompleteRoot, so that one can be shown in place of the other.
        UiNode progress = pill.AddChild("On the way").Fill();
        progress.AddPillIcon("star");
        Label label = progress.AddNumber(left: 58, right: 18);
        // OffsetMin sets both axes, so the left inset of 58 is repeated here while the lower edge
        // rises by 18 to make room for the track.
        label.Node.OffsetMin = new Vector2(58, 18);
        // AddFill returns the filling, but it is its parent, the track, that has to be placed.
        // That is why the next step goes through Node.Parent.
        Image fill = progress.AddFill(StarsSize.X - 84, height: 8);
        ((UiNode)fill.Node.Parent!).At(Align.Bottom, new Vector2(StarsSize.X - 84, 8), new Vector2(18, 12));

        UiNode complete = pill.AddChild("Won").Fill();
        complete.AddPillIcon("check").Color = Theme.Current.BrightAccent;
        ButtonStyle next = Theme.Current.Button with { Size = new Vector2(120, 52), IconSize = 28 };
        Button leave = complete.AddButton("", style: next, icon: "arrow-right");
        leave.Node.At(Align.Right, next.Size, new Vector2(-6, 0));

        holder.Add(new LevelProgressIndicator
        {
            VisualRoot = pill,
            ProgressRoot = progress,
            CompleteRoot = complete,
            ProgressLabel = label,
            FillImage = fill,
            LevelButton = leave,
            Bounce = pill.AddPulse(0.08f),
        });
        return holder;
    }

    /// <summary>
    /// With hasReward false there is no badge and RewardLabel stays null, as in the Contemporary
    /// set, where another bar shows what the pending tile would add.
    /// </summary>
    private static UiNode AddPlainStars(UiNode place, bool hasReward)
    {
        UiNode holder = place.AddChild("Stars alone").Fill();
        UiNode pill = holder.AddPill().Fill();
        pill.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Star });
        Label label = pill.AddNumber(left: 18, right: 18);
        // The star is part of the text: the sprite with index 0 in Prefix is the first entry of
        // this list, so the two have to change together.
        label.Icons = [Sprites.Get("star")];
        Label? reward = hasReward ? pill.AddBadge(Align.BottomRight, new Vector2(64, 34), new Vector2(-14, -20)) : null;
        reward?.Color = Theme.Current.Accent;
        holder.Add(new LevelProgressSimpleIndicator
        {
            VisualRoot = pill,
            ProgressLabel = label,
            Prefix = "<sprite index=0> ",
            Bounce = pill.AddPulse(0.08f),
            RewardLabel = reward,
        });
        return holder;
    }

    /// <summary>
    /// The component sits on the pill itself, with no holder between, so switching
    /// _levelBonusIndicator off also switches off the bar's own node.
    /// </summary>
    private static UiNode AddCoins(UiNode place)
    {
        (UiNode pill, _, Label number) = place.AddCounter("coin", "Coins of the level");
        pill.Fill();
        pill.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.SessionSoft });
        pill.Add(new LevelProgressBonusBar
        {
            RewardAmount = number,
            Shake = pill.Add(new AuthoredTween("Shake", static coins => coins.ShakeScale(0.2f, 0.2f))),
        });
        return pill;
    }

    /// <summary>
    /// The place carries the component and the holder inside it is what gets hidden. The height of
    /// 134 lets the badge overlap the disc a little: the disc takes the upper 104, the badge the
    /// lower 34, and 104 + 34 is 4 more than 134.
    /// </summary>
    private UiNode AddRing()
    {
        const float Size = 104, Width = 10;
        // A radius of half the side turns the square panel into a circle. The track and the
        // filling derive their shape from this one, so they cover each other exactly.
        var disc = new PanelShape { Radius = Size / 2 };
        UiNode place = _hud.Add("Ring", HudPlaces.Top, 0, new Vector2(116, 134));
        UiNode holder = place.AddChild("Next reward").Fill();
        UiNode ring = holder.AddBackground(Theme.Current.Panel with { Shape = disc with { Shadow = 14, ShadowDrop = 4 } }, "Disc")
            .At(Align.Top, new Vector2(Size));
        PanelStyle track = Theme.Current.Track with { Shape = disc with { Ring = Width } };
        ring.AddBackground(track, "Track").Fill();
        Image fill = ring.AddBackground(track with { Color = Color.Parse("F2B632") }, "Filling").Fill().Require<Image>();
        fill.FillKind = FillKind.Clockwise;
        Image reward = ring.AddIcon("gift", 52);
        ring.Add<ScoreRewardTarget>();

        Label label = holder.AddBadge(Align.Bottom, new Vector2(116, 34));
        label.Icons = [Sprites.Get("star")];

        place.Add(new BonusRoundProgressBar
        {
            VisualRoot = holder,
            RewardImage = reward,
            NoRewardRoot = ring.AddIcon("star", 60).Node,
            ProgressData = label,
            FillUiCircle = fill,
            RewardAnimation = ring.AddPulse(0.25f, "Reward"),
            HideAnimation = holder.AddHide(),
        });
        _fadeOutTargets.Add(place);
        // The handler looks for IHideOnSuperTileSelection on this very node and not on its
        // children, so the place is listed and not the holder.
        _hideOnSuperTilesSelect.Add(place);
        return place;
    }

    /// <summary>
    /// Takes the same edge as the ring, with a later order. The two never show together: the ring
    /// is for Main, Extra and Endless, the bar for Bonus and Predefined.
    /// </summary>
    private UiNode AddBonusBar()
    {
        UiNode bar = _hud.Add("Bonus bar", HudPlaces.Top, 10, new Vector2(330, 92));
        bar.AddBonusBar().AlongTop(HudLooks.PillHeight, below: 4); // The reward and its badge reach below the pill.
        _fadeOutTargets.Add(bar);
        return bar;
    }

    private void AddTiles()
    {
        UiNode place = _hud.Add("Tiles left", HudPlaces.TopRight, 0, TilesSize);
        // The glow reaches 6 beyond the pill on each side, so its radius is 6 larger too, which
        // keeps the two outlines parallel.
        var red = new PanelShape { Radius = HudLooks.PillHeight / 2 + 6 };
        // Added before the pill so that it lies beneath it. It starts with an alpha of 0 and shows
        // only while the warning tween runs.
        Image glow = place.AddPanel(new PanelStyle(red, Color.Parse("F0604D").WithAlpha(0)), "Warning");
        glow.Node.Fill(new Insets(-6));
        // Otherwise the rim around the pill would catch taps although nothing is seen there.
        glow.TakesHits = false;
        (UiNode pill, _, Label number) = place.AddCounter("tile");
        pill.Fill();
        pill.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Tile });
        UiNode none = place.AddPanel(new PanelStyle(new PanelShape { Radius = 15 }, Color.Parse("E4523F")), "No tiles").Node
            .At(Align.Bottom, new Vector2(30), new Vector2(52, -12));
        none.AddText("!", Theme.Current.Small with { Font = Font.Bold, Color = Color.White }).Node.Fill();

        // The button needs an image that takes hits, or taps on the pill would not reach it.
        pill.Require<Image>().TakesHits = true;
        pill.Add<Button>();
        pill.Add(new HintButton { HintType = HintTypes.TilesIndicator });

        place.Add(new TurnsIndicator
        {
            Label = number,
            BaseColor = number.Color,
            OutOfTiles = none,
            OutOfTilesAnimation = place.Add(new AuthoredTween("Out of tiles", static tiles => tiles.ShakeRotation(0.6f, new Vector3(0, 0, 8)))),
            IncreaseAnimation = pill.AddPulse(0.16f, "More"),
            DecreaseAnimation = number.Node.AddPulse(-0.12f, "Fewer"),
            WarningGlow = glow.Node.Add(new AuthoredTween("Glow", static warning => warning.Require<Image>().FadeTo(0.9f, 0.35f).Loop(4, LoopKind.BackAndForth))),
        });
        _fadeOutTargets.Add(place);
    }

    /// <summary>The tiles of the hand are drawn in the right corner by a camera of their own.</summary>
    private static void AddHand(UiNode root)
    {
        // Nothing is drawn on this node here; it only marks a spot of 150 by 150, measured from
        // the lower right corner.
        root.AddChild("Next tile").At(Align.BottomRight, new Vector2(150), new Vector2(-293, 37)).Add<CurrentTilePlaceTarget>();
    }

    /// <summary>
    /// VisualRoot is the parent of the label, so hiding it takes away the number together with what
    /// it lies in.
    /// </summary>
    private static void AddStack(UiNode root)
    {
        UiNode stack = root.AddChild("Stack").At(Align.BottomRight, new Vector2(60, 34), new Vector2(-32, 30));
        Label count = stack.AddBadge(Align.Center, stack.SizeDelta);
        stack.Add(new TilesCountIndicator { VisualRoot = count.Object.Parent!, CountLabel = count });
    }

    private void AddConfirmBar(UiNode blueprints)
    {
        // The width is exactly that of the row: three buttons of 96 and two gaps of 28 make 288 +
        // 56 = 344. Another button or a wider gap needs a wider place.
        UiNode place = _hud.Add("Confirm bar", HudPlaces.Bottom, 0, new Vector2(344, 104), keepsRoom: true);
        UiNode bar = place.AddRow("Buttons", spacing: 28).Fill();
        // The radius is half of the button size of 96, which makes the buttons round.
        var round = new PanelShape { Radius = 48, Shadow = 14, ShadowDrop = 5, Lip = 7 };
        ButtonStyle quiet = Theme.Current.QuietButton with { Size = new Vector2(96), IconSize = 44, Face = Theme.Current.QuietButton.Face with { Shape = round } };
        ButtonStyle main = Theme.Current.Button with { Size = new Vector2(96), IconSize = 48, Face = Theme.Current.Button.Face with { Shape = round } };
        Button cancel = bar.AddIconButton("close", style: quiet);
        Button control = bar.AddIconButton("map", style: quiet);
        Button ok = bar.AddIconButton("check", style: main);
        (cancel.Object.Name, control.Object.Name, ok.Object.Name) = ("Take back", "Choose blueprint", "Place tile");
        // The button for the blueprint keeps its click sound, since it places and takes back
        // nothing.
        foreach (Button button in (Button[])[cancel, ok])
            button.Get<PlaySoundOnClick>()?.Destroy(); // The tile is heard instead.
        // Both selection panels are created whichever is used. OnStart then listens to the one
        // that ConfirmUI exposes as SuperTileSelectionPanel.
        _confirmUI = place.Add(new ConfirmUI
        {
            VisualRoot = bar,
            OkButton = ok,
            CancelButton = cancel,
            ControlButton = control,
            SuperTileSelectionPanelLegacy = new UITemplate<SuperTileSelectionPanel>().Create(blueprints),
            SuperTileSelectionPanelGallery = new UITemplate<AdvancedGallerySuperTileSelectionPanel>().Create(blueprints),
            ShowAnimation = bar.Add(new AuthoredTween("Show", static buttons => buttons.ScaleTo(1, 0.3f).Ease(Ease.OutBack))),
        });
    }

    /// <summary>
    /// Not in _fadeOutTargets, so at the end of a level Fade leaves it alone and it goes only with
    /// the whole screen.
    /// </summary>
    private void AddMessage() => _hud.Add("Message", HudPlaces.Notice, 0, new Vector2(460, HudLooks.PillHeight)).AddMessageLine();

    private void AddCameraControls()
    {
        // Has to be a constant, because the static AddHeld may not capture local variables.
        const float Size = 60;
        var turnStep = 2f;
        var zoomStep = 0.02f;
        UiNode turn = AddGroup("Turn the view", order: 0);
        // Relies on AddGroup adding the "Buttons" node as the first child. The component stays on
        // the group, so hiding the buttons does not switch it off.
        UiNode turnRoot = (UiNode)turn.Children[0];
        var turning = turn.Add(new RotateButtonsUI { VisualRoot = turnRoot });
        AddHeld(turnRoot, "rotate-back").Add(new RotateButton { RotateButtonsUI = turning, RotationStep = -turnStep });
        AddHeld(turnRoot, "rotate").Add(new RotateButton { RotateButtonsUI = turning, RotationStep = turnStep });

        UiNode zoom = AddGroup("Zoom", order: 10);
        UiNode zoomRoot = (UiNode)zoom.Children[0];
        var zooming = zoom.Add(new ZoomUI { VisualRoot = zoomRoot });
        // Plus carries the negative step and minus the positive one. The two turn buttons likewise
        // differ only in the sign of their step.
        AddHeld(zoomRoot, "plus").Add(new ZoomButton { ZoomUI = zooming, ZoomStep = -zoomStep });
        AddHeld(zoomRoot, "minus").Add(new ZoomButton { ZoomUI = zooming, ZoomStep = zoomStep });

        UiNode AddGroup(string name, int order)
        {
            // The height holds two buttons and the gap between them; a third button would need
            // more room.
            UiNode group = _hud.Add(name, HudPlaces.BottomLeft, order, new Vector2(Size, 2 * Size + HudLayout.Gap));
            group.AddChild("Buttons").Fill().Add<ColumnLayout>(column => column.Spacing = HudLayout.Gap);
            _fadeOutTargets.Add(group);
            return group;
        }

        // Returns the node and not the button, so that the caller can attach the component that
        // turns or zooms.
        static UiNode AddHeld(UiNode buttons, string icon)
        {
            ButtonStyle style = Theme.Current.QuietButton with
            {
                Size = new Vector2(Size),
                IconSize = 28,
                Face = Theme.Current.QuietButton.Face with { Shape = new PanelShape { Radius = 20, Shadow = 8, ShadowDrop = 3, Lip = 4 } },
            };
            return buttons.AddIconButton(icon, style: style).Node;
        }
    }
}
