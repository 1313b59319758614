using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>One perk in the talents window: a picture at the left, texts in the middle, and its price at the right.</summary>
public abstract class TalentItem : UIElementBase
{
    public static readonly Vector2 Size = new(600, 148);

    protected static readonly Vector2 ButtonSize = new(148, 68);

    private PerkManager _perkManager = null!;
    private Button _upgradeButton = null!;
    private AuthoredTween _upgradeAnimation = null!;

    public enum TextLocations
    {
        Header = 0,
        Description = 1,
        Effect = 2,
    }

    public PerkBase Perk { get; private set; } = null!;

    protected int Price => _perkManager.GetUpgradePrice(Perk.GetPerkType());

    protected Label NameLabel { get; set; } = null!;

    protected Label DescriptionLabel { get; set; } = null!;

    /// <summary>Null in a skin without a line for what each level adds.</summary>
    protected Label? EffectLabel { get; set; }

    /// <summary>Names the level at which the perk unlocks.</summary>
    protected Label LockedLabel { get; set; } = null!;

    /// <summary>Shown at the highest level.</summary>
    protected SceneObject MaxLevelMark { get; set; } = null!;

    /// <summary>Holds the upgrade button. Shown while the perk is unlocked and has a next level.</summary>
    protected UiNode UpgradeRoot { get; private set; } = null!;

    protected Label PriceLabel { get; private set; } = null!;

    public void Init(PerkManager perkManager, PerkBase perk)
    {
        (_perkManager, Perk) = (perkManager, perk);
        Object.Name = $"Talent {perk.GetPerkType()}";
        GameModel.GetUnlock(perk.Config.UnlockKey).Skip(1).Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
        perk.Level.Subscribe(_ =>
        {
            _upgradeAnimation.Restart();
            Refresh();
        }).AddTo(_compositeDisposable);
    }

    /// <summary>Null for a text that the skin doesn't have.</summary>
    public Label? GetLocationLabel(TextLocations location) => location switch
    {
        TextLocations.Header => NameLabel,
        TextLocations.Description => DescriptionLabel,
        _ => EffectLabel,
    };

    /// <summary>Called when the perk's level or its unlock has changed. Overrides call the base first.</summary>
    protected virtual void Refresh()
    {
        NameLabel.Text = Localization.LocalizeCode(Perk.Config.NameKey);
        LockedLabel.Text = Localization.LocalizeCode(
            "talent_locked", $"{Runtime.Current.World.Require<UnlocksManager>().GetProgressToUnlock(Perk.Config.UnlockKey)}");
        _upgradeButton.Price = $"{Price}";
        UpgradeRoot.SetActive(Perk.IsUnlocked && Perk.CanBeUpgraded());
        MaxLevelMark.SetActive(!Perk.CanBeUpgraded());
    }

    /// <summary>A text of the middle column, that far below the item's upper edge.</summary>
    protected static Label AddLine(UiNode parent, TextStyle style, float below, float height)
    {
        Label label = parent.AddText("", style);
        label.Node.At(Align.TopLeft, new Vector2(276, height), new Vector2(142, -below));
        label.Align = Align.Left;
        return label;
    }

    /// <summary>Puts the perk's picture at the left. It pulses when the item is made, and at each new level.</summary>
    protected void PlacePicture(UiNode picture, float side, float raised) =>
        _upgradeAnimation = picture.At(Align.Center, new Vector2(side), new Vector2(72 - Size.X / 2, raised)).AddPulse(0.2f);

    /// <summary>Creates <see cref="UpgradeRoot"/> and <see cref="PriceLabel"/>.</summary>
    protected void AddUpgradeButton(UiNode root, string? icon, float raised)
    {
        UpgradeRoot = root.AddChild("Available").Fill();
        ButtonStyle style = Theme.Current.Button with { Size = ButtonSize, IconSize = 34, Padding = new Insets(14, 8) };
        _upgradeButton = UpgradeRoot.AddButton("-", Upgrade, style, icon);
        _upgradeButton.Object.Name = "Upgrade";
        _upgradeButton.Node.At(Align.Right, ButtonSize, new Vector2(-18, raised));
        PriceLabel = _upgradeButton.Object.RequireInChildren<Label>();
    }

    private void Upgrade()
    {
        if (Perk.CanBeUpgraded() && _perkManager.UpgradePerk(Perk.GetPerkType()))
            SoundManager.Instance.PlaySound(SoundPlacements.PERK_UPGRADE);
        else if (Perk.CanBeUpgraded() && !_perkManager.IsEnoughSoftToUpgrade(Perk.GetPerkType()))
            TaskUtils.AvoidUnobserved(OfferCoins());
        Runtime.Current.World.Require<VibrationsManager>().TriggerHapticType(GameHapticTypes.Selection);
    }

    /// <summary>The offer closes as soon as its coins are enough for the next level.</summary>
    private async Task OfferCoins()
    {
        PopupManager popups = Runtime.Current.World.Require<PopupManager>();
        if (popups.Open<NotEnoughSoftPopup>() is not { } offer)
            return;

        using IDisposable waiting = GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0)
            .Where(_ => _perkManager.IsEnoughSoftToUpgrade(Perk.GetPerkType()))
            .Take(1)
            .Subscribe(_ => popups.CloseView<NotEnoughSoftPopup>());
        await offer.WaitForCloseStart();
    }
}
