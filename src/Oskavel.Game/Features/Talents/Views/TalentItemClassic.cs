/*
 * Gives the talent row its Classic look. Build creates the labels and marks that the base class
 * declares, and must run before the base's Init, whose subscriptions use them. Each change of
 * level or unlock then leads to Refresh, where the base sets the shared parts and this class adds
 * the icon, the texts and the price.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Says what the perk does and what each level adds.</summary>
public sealed class TalentItemClassic : TalentItem
{
    private TalentIconItem _iconItem = null!;

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        root.AddBackground(theme.Pill.WithRadius(26), "Back").Fill();
        _iconItem = new UITemplate<TalentIconItem>().Create(root);
        PlacePicture((UiNode)_iconItem.Object, side: 108, raised: 0);
        // The three lines stack within the row's height of 148: the name covers 12 to 50, the
        // description 50 to 106 and the effect 108 to 136.
        NameLabel = AddLine(root, theme.Heading, below: 12, height: 38);
        DescriptionLabel = AddLine(root, theme.Body, below: 50, height: 56);
        EffectLabel = AddLine(root, theme.Small with { Font = Font.Bold, Color = theme.Accent }, below: 108, height: 28);
        AddUpgradeButton(root, icon: null, raised: 0);
        // Needs AddUpgradeButton first, which creates PriceLabel. The coin is the label's icon 0,
        // which the sprite tag in Refresh refers to, so the button itself gets no icon.
        PriceLabel.Icons = [Sprites.Get("coin")];
        Label maxLevel = root.AddText(Localization.LocalizeCode("max"), theme.Heading with { Color = theme.Accent });
        MaxLevelMark = maxLevel.Node.At(Align.Right, ButtonSize, new Vector2(-18, 0));
        LockedLabel = root.AddText("", theme.Small);
        LockedLabel.Node.At(Align.Right, ButtonSize with { Y = 110 }, new Vector2(-18, 0));
    }

    protected override void Refresh()
    {
        base.Refresh();
        PerkConfigBase config = Perk.Config;
        _iconItem.SetPerkType(Perk.GetPerkType());
        _iconItem.SetLevel(Perk.Level.Value);
        // The lock is tested first, so an active perk shows the grey disc until it is unlocked.
        _iconItem.SetState(
            !Perk.IsUnlocked ? TalentIconItem.States.Locked
            : config.PerkUsageType == PerkUsageTypes.Active ? TalentIconItem.States.Active
            : TalentIconItem.States.Passive);
        DescriptionLabel.Text = Localization.LocalizeCode(config.DescKey);
        EffectLabel!.Text = Localization.LocalizeCode(config.InfoKey);
        PriceLabel.Text = $"<sprite index=0> {Price}";
        // Button, highest-level mark and this label share the right side, and exactly one shows:
        // the mark without a next level, else the button if unlocked, else this label.
        LockedLabel.Object.SetActive(!Perk.IsUnlocked && Perk.CanBeUpgraded());
    }
}
