/*
 * Builds one perk's row and redraws it from the perk's state. Build lays two backgrounds, one for
 * a locked and one for an unlocked perk, over the same area and puts the name, medal and upgrade
 * button on the root above them. Refresh then shows just one of the two and fills in level,
 * description, price and upgrade effect. It uses the nodes that Build stored in the fields, so
 * Build has to run first.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Says what the perk does at its present level, and shows over the price what the next level adds.</summary>
public sealed class TalentItemContemporary : TalentItem
{
    private PerkMedal _medal = null!;
    private UiNode _lockedRoot = null!;
    private UiNode _unlockedRoot = null!;
    private Label _perkLevelText = null!;
    private Image _levelFill = null!;
    private Label _upgradeEffectText = null!;
    private AuthoredTween _upgradeEnabledAnimation = null!;

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        _lockedRoot = root.AddBackground(theme.Card with { Color = Color.Parse("EBDFCB") }, "Locked").Fill();
        LockedLabel = AddLine(_lockedRoot, theme.Small, below: 52, height: 58);
        _lockedRoot.AddIcon("lock", 48, theme.Small.Color).Node.At(Align.Right, new Vector2(48), new Vector2(-68, 0));

        _unlockedRoot = root.AddBackground(theme.Pill.WithRadius(24), "Unlocked").Fill();
        DescriptionLabel = AddLine(_unlockedRoot, theme.Body, below: 52, height: 58);
        _levelFill = _unlockedRoot.AddFill();
        ((UiNode)_levelFill.Object.Parent!).At(Align.BottomLeft, new Vector2(272, 12), new Vector2(142, 18));

        NameLabel = AddLine(root, theme.Heading, below: 14, height: 38);
        _medal = PerkMedal.AddHexagon(root, 116);
        PlacePicture(_medal.Node, side: 116, raised: 2);
        _perkLevelText = _medal.Node.AddBadge(Align.BottomRight, new Vector2(38));

        AddUpgradeButton(root, "coin", raised: -18);
        _upgradeEffectText = UpgradeRoot.AddText("", theme.Body with { Font = Font.Black, Color = theme.Accent });
        _upgradeEnabledAnimation = _upgradeEffectText.Node.At(Align.Center, new Vector2(ButtonSize.X, 34), new Vector2(208, 40)).AddPulse(0.25f);
        Label highest = root.AddTag(Localization.LocalizeCode("max"), ContemporaryLooks.Gold, "Highest level");
        (highest.Color, highest.Outline) = (theme.Ink, 0);
        MaxLevelMark = highest.PlaceTag(Align.Right, new Vector2(-56, 0));
    }

    protected override void Refresh()
    {
        base.Refresh();
        int level = Perk.Level.Value;
        _medal.Show(Perk.GetPerkType(), isLocked: !Perk.IsUnlocked);
        _lockedRoot.SetActive(!Perk.IsUnlocked);
        _unlockedRoot.SetActive(Perk.IsUnlocked);
        // A locked perk gets an empty text. At level 0 there is no present effect to describe, so
        // the general text of the config stands in until level 1.
        DescriptionLabel.Text = !Perk.IsUnlocked ? "" : level < 1 ? Localization.LocalizeCode(Perk.Config.DescKey) : Perk.GetLocalizedDescription();
        _perkLevelText.Text = $"{level}";
        // The label's parent is switched rather than the label, so the badge goes together with
        // its number.
        _perkLevelText.Object.Parent!.SetActive(Perk.IsUnlocked && level > 0);
        // The cast keeps the fraction: level 2 of 5 fills 0.4, where integer division would give
        // 0. A perk that can't be upgraded gets a full bar without any division.
        _levelFill.Fill = Perk.CanBeUpgraded() ? (float)level / Perk.MaxLevel : 1;
        _upgradeEffectText.Text = $"+{Perk.GetLocalizedUpgradeEffect()}";
        PriceLabel.Text = Price.UIFormat(5);
        // Each refresh starts the pulse again from its beginning, but only while the upgrade part
        // is switched on.
        if (UpgradeRoot.ActiveSelf)
            _upgradeEnabledAnimation.Restart();
    }
}
