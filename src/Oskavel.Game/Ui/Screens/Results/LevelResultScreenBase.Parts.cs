/*
 * Provides the card, its parts and the buttons, and keeps references to what the state logic
 * switches later. A skin calls AddCard first, then AddPart for each state it supports, and fills
 * those parts with the methods below. The fields start as null and are set only by these methods,
 * so a skin that leaves one out fails once the state logic touches its buttons. The buttons call
 * straight into the handlers for restarting, leaving, taking the reward and carrying on.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Hud.Counters;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>What the skins build their cards from. Each calls every one of the methods that add buttons once.</summary>
public abstract partial class LevelResultScreenBase
{
    /// <summary>
    /// Enter activates the part found here and deactivates the others. A state without an entry,
    /// such as None, hides the whole card.
    /// </summary>
    private readonly Dictionary<States, Group> _parts = [];
    private Group _visibility = null!;
    private UiNode _card = null!;
    /// <summary>
    /// Its preferred height is set only while the card is resized between two parts. Null gives the
    /// height back to the content.
    /// </summary>
    private LayoutItem _cardSize = null!;
    /// <summary>
    /// Changes in the number of open popups switch this button in whatever state the screen is, so
    /// it must exist before OnStart subscribes to them.
    /// </summary>
    private Button _mapButton = null!;
    private Button _exitToMenuButton = null!;
    private ScoreIndicatorBest _bestOfLands = null!;
    private BuildOnButton _buildOnButton = null!;
    private Button _softGetButton = null!;
    private Button _softMultAdButton = null!;
    private Button _softBaseButton = null!;
    private UiNode _adsRoot = null!;
    private UiNode _noAdsRoot = null!;

    protected static ButtonStyle WideButton => Theme.Current.Button with { Size = new Vector2(380, 84) };

    /// <summary>For a label whose first icon is the star.</summary>
    protected static string FailedScoreText(Session session) =>
        $"<sprite index=0> {session.GetResourceCount(SessionResourceTypes.Stars)}/{session.ScoreToWin}";

    protected static void PlayWinMusic() => SoundManager.Instance.PlayMusic(SoundManager.Instance.GetAudioClip(SoundPlacements.LEVEL_RESULT_MUSIC));

    /// <summary>The one card beside the finished land, which is as high as the part that it shows.</summary>
    protected UiNode AddCard(UiNode root, float width, Insets padding)
    {
        _visibility = root.Add<Group>();
        _card = root.AddPanel(name: "Result").Node;
        // Only the width is fixed. The height of zero is replaced by the content fitter, which
        // leaves the width alone.
        _card.SizeDelta = new Vector2(width, 0);
        _card.Add<ColumnLayout>(column => (column.Padding, column.FillsAcross) = (padding, true));
        _card.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        _cardSize = _card.Add<LayoutItem>();
        _card.Add<FitsScreen>();
        _card.Add<CardBesideLand>();
        return _card;
    }

    /// <summary>A column in the card that shows in one state.</summary>
    protected UiNode AddPart(UiNode card, States state, float spacing)
    {
        UiNode part = card.AddChild(state.ToString());
        part.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (spacing, Align.Top));
        // The key is the state, so a second part for the same state would replace the first here,
        // and Enter would no longer switch the first one.
        _parts[state] = part.Add<Group>();
        return part;
    }

    protected void AddLoseButtons(UiNode part)
    {
        part.AddButton(Localization.LocalizeCode("try_again"), Restart, WideButton, "rotate");
        // Kept in a field because EnterLose reveals it only after MenuButtonDelay.
        _exitToMenuButton = part.AddWayOut(Localization.LocalizeCode("menu"), LeaveToMenu);
    }

    protected void AddRewardButtons(UiNode part)
    {
        // Two alternatives are built, and EnterReward activates one of them: a single button
        // without the advertisement, or the doubled reward with a way to decline.
        _noAdsRoot = part.AddChild("No offer");
        _noAdsRoot.Add<ColumnLayout>(column => column.Align = Align.Top);
        _softGetButton = _noAdsRoot.AddButton(Localization.LocalizeCode("get"), () => Take("get"), WideButton);
        _adsRoot = part.AddChild("Offer");
        _adsRoot.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (18, Align.Top));
        _softMultAdButton = _adsRoot.AddRewardedButton(DoublePlace, DoubleAsync, Localization.LocalizeCode("get_double"), WideButton);
        // It pays the same as the "get" button, and the text passed to Take serves only for
        // tracking. EnterReward hides it at first and shows it after a delay.
        _softBaseButton = _adsRoot.AddWayOut(Localization.LocalizeCode("no_thanks"), () => Take("skip"));
    }

    /// <param name="carryOnSize">Of the button that leads back to the board.</param>
    protected void AddWinButtons(UiNode part, Vector2 carryOnSize)
    {
        // The button's place is kept while a popup hides it.
        _mapButton = part.AddChild(new UiNode("Way on") { SizeDelta = WideButton.Size })
            .AddButton(Localization.LocalizeCode("to_the_map"), LeaveToMenu, WideButton, "map");
        // Whether this shows as a button, as a locked note or not at all is decided by Show each
        // time Win is entered.
        _buildOnButton = new BuildOnButton(part, CarryOn, Theme.Current.QuietButton with { Size = carryOnSize });
    }

    /// <summary>The land's numbers, and the way to the menu.</summary>
    protected void AddEndlessSummary(UiNode part)
    {
        Color ink = Theme.Current.Ink;
        Label score = part.AddText("", Theme.Current.Heading);
        part.Add(new ScoreLabel { Text = score, TextColor = Theme.Current.Body.Color, NumColor = ink });
        Label best = part.AddText("");
        // Kept because OnShow has to tell it the difficulty of the session, whereas the other two
        // indicators are left to themselves.
        _bestOfLands = part.Add(new ScoreIndicatorBest { Text = best, TextColor = best.Color, NumColor = ink });
        Label tiles = part.AddText("");
        part.Add(new TilesPlacedIndicator { Text = tiles, TextColor = tiles.Color, NumColor = ink });
        part.AddButton(Localization.LocalizeCode("menu"), LeaveToMenu, WideButton, "home");
    }
}
