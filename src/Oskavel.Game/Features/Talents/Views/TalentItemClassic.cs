using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Says what the perk does and what each level adds.</summary>
public sealed class TalentItemClassic : TalentItem
{
    private TalentIconItem _iconItem = null!;
    private Label _name = null!;
    private Label _descr = null!;
    private Label _upgradeDescr = null!;
    private Label _lockedLevelText = null!;
    private UiNode _availableRoot = null!;
    private Label _upgradePriceLabel = null!;
    private Label _maxLevelLabel = null!;
    private AuthoredTween _upgradeAnimation = null!;

    protected override AuthoredTween UpgradeAnimation => _upgradeAnimation;

    public override Label? GetLocationLabel(TextLocations location) => location switch
    {
        TextLocations.Header => _name,
        TextLocations.Description => _descr,
        _ => _upgradeDescr,
    };

    protected override void Build(UiNode root)
    {
        Theme theme = Theme.Current;
        root.AddBackground(theme.Pill.WithRadius(26), "Back").Fill();
        _iconItem = new UITemplate<TalentIconItem>().Create(root);
        _upgradeAnimation = ((UiNode)_iconItem.Object).At(Align.Center, new Vector2(108), new Vector2(72 - Size.X / 2, 0)).AddPulse(0.2f);
        _name = AddLine(root, theme.Heading, below: 12, height: 38);
        _descr = AddLine(root, theme.Body, below: 50, height: 56);
        _upgradeDescr = AddLine(root, theme.Small with { Font = Font.Bold, Color = theme.Accent }, below: 108, height: 28);
        _availableRoot = root.AddChild("Available").Fill();
        _upgradePriceLabel = AddUpgradeButton(_availableRoot, icon: null, raised: 0);
        _upgradePriceLabel.Icons = [Sprites.Get("coin")];
        _maxLevelLabel = root.AddText(Localization.LocalizeCode("max"), theme.Heading with { Color = theme.Accent });
        _maxLevelLabel.Node.At(Align.Right, ButtonSize, new Vector2(-18, 0));
        _lockedLevelText = root.AddText("", theme.Small);
        _lockedLevelText.Node.At(Align.Right, ButtonSize with { Y = 110 }, new Vector2(-18, 0));
    }

    protected override void Refresh()
    {
        PerkConfigBase config = Perk.Config;
        _iconItem.SetPerkType(Perk.GetPerkType());
        _iconItem.SetLevel(Perk.Level.Value);
        _iconItem.SetState(
            !Perk.IsUnlocked ? TalentIconItem.States.Locked
            : config.PerkUsageType == PerkUsageTypes.Active ? TalentIconItem.States.Active
            : TalentIconItem.States.Passive);
        _name.Text = Localization.LocalizeCode(config.NameKey);
        _descr.Text = Localization.LocalizeCode(config.DescKey);
        _upgradeDescr.Text = Localization.LocalizeCode(config.InfoKey);
        _upgradePriceLabel.Text = $"<sprite index=0>{Price}";
        _lockedLevelText.Text = LockedText;
        _lockedLevelText.Object.SetActive(!Perk.IsUnlocked && Perk.CanBeUpgraded());
        _availableRoot.SetActive(Perk.IsUnlocked && Perk.CanBeUpgraded());
        _maxLevelLabel.Object.SetActive(!Perk.CanBeUpgraded());
    }
}
