/*
 * Builds the map's entry to the perks, with two separate rules for what is visible. The whole
 * button depends on the number of unlocked perks, the count tag on the number that can be bought
 * now. With two perks unlocked and neither affordable, the button shows without its tag.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using R3;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Opens the <see cref="PerksPopup"/> from the map. It shows once the player has unlocked a perk.</summary>
public sealed class PerksButton : UIElementBase
{
    private UiNode _visualRoot = null!;

    protected override void Build(UiNode root)
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = StatusBar.ButtonSize, IconSize = 40 };
        root.SizeDelta = style.Size;
        _visualRoot = root.AddIconButton("talents", static () => Runtime.Current.World.Require<PopupManager>().Open<PerksPopup>(), style).Node;
        Label count = _visualRoot.AddTag("", ContemporaryLooks.Berry, "Count");
        // The notifier sits on the button but switches only the tag. A count of 0 therefore
        // doesn't disable the notifier, which can show the tag again later.
        _visualRoot.Add(new NotifyOnPerkAvailable { Text = count, VisualRoot = count.PlaceTag(Align.BottomLeft, new Vector2(-14, -10)) });
    }

    protected override void OnStart()
    {
        PerkManager perks = Runtime.Current.World.Require<PerkManager>();
        // Hides the child and not the root, so this component stays active and can bring the
        // button back.
        perks.OnAvailabilityChangedAsObservable().Subscribe(_ => _visualRoot.SetActive(perks.GetUnlockedPerksCount() > 0)).AddTo(_compositeDisposable);
    }
}
