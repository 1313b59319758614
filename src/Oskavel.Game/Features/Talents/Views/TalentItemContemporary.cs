using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Says what the perk does at its present level, and shows over the price what the next level adds.</summary>
public sealed class TalentItemContemporary : TalentItem
{
    private PerkMedal _medal = null!;
    private Label _nameText = null!;
    private UiNode _lockedRoot = null!;
    private Label _lockedText = null!;
    private UiNode _unlockedRoot = null!;
    private Label _descriptionText = null!;
    private Label _perkLevelText = null!;
    private Image _levelFill = null!;
    private UiNode _upgradeRoot = null!;
    private Label _upgradeEffectText = null!;
    private Label _upgradePriceLabel = null!;
    private AuthoredTween _upgradeEnabledAnimation = null!;
    private UiNode _maxLevelRoot = null!;
    private AuthoredTween _upgradeAnimation = null!;

    protected override AuthoredTween UpgradeAnimation => _upgradeAnimation;

    public override Label? GetLocationLabel(TextLocations location) => location switch
    {
        TextLocations.Header => _nameText,
        TextLocations.Description => _descriptionText,
        _ => null,
    };

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        _lockedRoot = root.AddBackground(theme.Card with { Color = Color.Parse("EBDFCB") }, "Locked").Fill();
        _lockedText = AddLine(_lockedRoot, theme.Small, below: 52, height: 58);
        _lockedRoot.AddIcon("lock", 48, theme.Small.Color).Node.At(Align.Right, new Vector2(48), new Vector2(-68, 0));

        _unlockedRoot = root.AddBackground(theme.Pill.WithRadius(24), "Unlocked").Fill();
        _descriptionText = AddLine(_unlockedRoot, theme.Body, below: 52, height: 58);
        _levelFill = _unlockedRoot.AddFill();
        ((UiNode)_levelFill.Object.Parent!).At(Align.BottomLeft, new Vector2(272, 12), new Vector2(142, 18));

        _nameText = AddLine(root, theme.Heading, below: 14, height: 38);
        _medal = PerkMedal.AddHexagon(root, 116);
        _upgradeAnimation = _medal.Node.At(Align.Center, new Vector2(116), new Vector2(72 - Size.X / 2, 2)).AddPulse(0.2f);
        _perkLevelText = _medal.Node.AddBadge(Align.BottomRight, new Vector2(38));

        _upgradeRoot = root.AddChild("Next level").Fill();
        _upgradePriceLabel = AddUpgradeButton(_upgradeRoot, "coin", raised: -18);
        _upgradeEffectText = _upgradeRoot.AddText("", theme.Body with { Font = Font.Black, Color = theme.Accent });
        _upgradeEnabledAnimation = _upgradeEffectText.Node.At(Align.Center, new Vector2(ButtonSize.X, 34), new Vector2(208, 40)).AddPulse(0.25f);
        _maxLevelRoot = root.AddTag(Localization.LocalizeCode("max"), ContemporaryLooks.Gold, "Highest level").PlaceTag(Align.Right, new Vector2(-56, 0));
    }

    protected override void Refresh()
    {
        int level = Perk.Level.Value;
        _medal.Show(Perk.GetPerkType(), isLocked: !Perk.IsUnlocked);
        _nameText.Text = Localization.LocalizeCode(Perk.Config.NameKey);
        _lockedRoot.SetActive(!Perk.IsUnlocked);
        _lockedText.Text = LockedText;
        _unlockedRoot.SetActive(Perk.IsUnlocked);
        _descriptionText.Text = !Perk.IsUnlocked ? "" : level < 1 ? Localization.LocalizeCode(Perk.Config.DescKey) : Perk.GetLocalizedDescription();
        _perkLevelText.Text = $"{level}";
        _perkLevelText.Object.Parent!.SetActive(Perk.IsUnlocked && level > 0);
        _levelFill.Fill = Perk.CanBeUpgraded() ? (float)level / Perk.MaxLevel : 1;
        _maxLevelRoot.SetActive(!Perk.CanBeUpgraded());
        _upgradeRoot.SetActive(Perk.IsUnlocked && Perk.CanBeUpgraded());
        _upgradeEffectText.Text = $"+{Perk.GetLocalizedUpgradeEffect()}";
        _upgradePriceLabel.Text = Price.UIFormat(5);
        if (_upgradeRoot.ActiveSelf)
            _upgradeEnabledAnimation.Restart();
    }
}
