using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>One perk in the talents window: a picture at the left, texts in the middle, and its price at the right.</summary>
public abstract class TalentItem : UIElementBase
{
    public static readonly Vector2 Size = new(600, 148);

    protected static readonly Vector2 ButtonSize = new(148, 68);

    private PerkManager _perkManager = null!;

    public enum TextLocations
    {
        Header = 0,
        Description = 1,
        Effect = 2,
    }

    public PerkBase Perk { get; private set; } = null!;

    protected int Price => _perkManager.GetUpgradePrice(Perk.GetPerkType());

    protected string LockedText => Localization.LocalizeCode(
        "talent_locked", $"{Runtime.Current.World.Require<UnlocksManager>().GetProgressToUnlock(Perk.Config.UnlockKey)}");

    /// <summary>Plays when the item is made, and at each new level.</summary>
    protected abstract AuthoredTween UpgradeAnimation { get; }

    public void Init(PerkManager perkManager, PerkBase perk)
    {
        (_perkManager, Perk) = (perkManager, perk);
        Object.Name = $"Talent {perk.GetPerkType()}";
        GameModel.GetUnlock(perk.Config.UnlockKey).Skip(1).Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
        perk.Level.Subscribe(_ =>
        {
            UpgradeAnimation.Restart();
            Refresh();
        }).AddTo(_compositeDisposable);
    }

    /// <summary>Null for a text that the skin doesn't have.</summary>
    public abstract Label? GetLocationLabel(TextLocations location);

    /// <summary>Called when the perk's level or its unlock has changed.</summary>
    protected abstract void Refresh();

    /// <summary>A text of the middle column, that far below the item's upper edge.</summary>
    protected static Label AddLine(UiNode parent, TextStyle style, float below, float height)
    {
        Label label = parent.AddText("", style);
        label.Node.At(Align.TopLeft, new Vector2(276, height), new Vector2(142, -below));
        label.Align = Align.Left;
        return label;
    }

    /// <summary>Returns the label of the price.</summary>
    protected Label AddUpgradeButton(UiNode parent, string? icon, float raised)
    {
        ButtonStyle style = Theme.Current.Button with { Size = ButtonSize, IconSize = 34, Padding = new Insets(14, 8) };
        Button button = parent.AddButton("-", Upgrade, style, icon);
        button.Object.Name = "Upgrade";
        button.Node.At(Align.Right, ButtonSize, new Vector2(-18, raised));
        return button.Object.RequireInChildren<Label>();
    }

    private void Upgrade()
    {
        if (Perk.CanBeUpgraded() && _perkManager.UpgradePerk(Perk.GetPerkType()))
            SoundManager.Instance.PlaySound(SoundPlacements.PERK_UPGRADE);
        Runtime.Current.World.Require<VibrationsManager>().TriggerHapticType(GameHapticTypes.Selection);
    }
}
