/*
 * Shows a perk as a selectable card. Build creates the visuals, then Init ties them to one perk,
 * so Init has to come after Build. From then on the level and the picture follow their streams,
 * while clicks go to the popup, which answers by calling Select on its items.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>One perk of the <see cref="PerksPopup"/>. Its picture is faint while its next level can't be bought.</summary>
public sealed class PerkPopupItem : UIElementBase
{
    private Button _button = null!;
    private PerkMedal _medal = null!;
    private UiNode _selectionRoot = null!;
    private Label _nameLabel = null!;
    private Label _levelLabel = null!;

    public PerkBase Perk { get; private set; } = null!;

    public PerkTypes PerkType => Perk.GetPerkType();

    /// <summary>
    /// Call it once for each item: a second call would add a second set of subscriptions, and a
    /// click would then be reported twice.
    /// </summary>
    public void Init(PerkManager perkManager, PerksPopup perksPopup, PerkBase perk)
    {
        Perk = perk;
        Object.Name = $"Perk {PerkType}";
        _nameLabel.Text = Localization.LocalizeCode(perk.Config.NameKey);
        _button.Clicked.Subscribe(_ => perksPopup.OnItemSelected(this)).AddTo(_compositeDisposable);
        perk.Level.Subscribe(level => _levelLabel.Text = $"{level}").AddTo(_compositeDisposable);
        perkManager.OnAvailabilityChangedAsObservable().Subscribe(_ =>
        {
            _medal.Show(PerkType, isLocked: !perk.IsUnlocked);
            // Must follow Show, which sets the fade by the lock alone. An unlocked perk whose next
            // level is too dear thus keeps its colour but drops from 1 to 0.5.
            _medal.Alpha = perkManager.CanBeUpgradedAndEnoughSoft(PerkType) ? 1 : 0.5f;
        }).AddTo(_compositeDisposable);
    }

    public void Select(bool state) => _selectionRoot.SetActive(state);

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        // Reaches 4 beyond the card on each side, so it appears as a rim around the panel added
        // after it. The radius fits: 23 + 4 = 27. It isn't hidden here; the popup does that
        // through Select.
        _selectionRoot = root.AddBackground(theme.Card.WithRadius(27) with { Color = theme.BrightAccent }, "Selected").Fill(new Insets(-4));
        root.AddPanel(theme.Card.WithRadius(23)).Node.Fill();
        _medal = PerkMedal.AddHexagon(root, 92);
        _levelLabel = _medal.Node.At(Align.Top, new Vector2(92), new Vector2(0, -10)).AddBadge(Align.BottomRight, new Vector2(36), new Vector2(8, 0));
        _nameLabel = root.AddText("", theme.Small with { Font = Font.Bold, Color = theme.Ink });
        _nameLabel.Node.AlongBottom(30, above: 8, sides: 8);
        (_nameLabel.FitsRoom, _nameLabel.Wraps) = (true, false);
        _button = root.Add<Button>(button => theme.ButtonMade?.Invoke(button));
    }
}
