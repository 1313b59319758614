/*
 * Fills the unlock card of a perk. BuildPicture creates the medal and the description, and
 * SetupImpl then writes the unlocked perk's picture and texts into them, so it relies on
 * BuildPicture having run.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Presents a new perk by its picture and what it does.</summary>
public sealed class PerkUnlockStateUI : BaseUnlockStateUI<PerkUnlock>
{
    private PerkMedal _medal = null!;
    private Label _descText = null!;

    protected override void BuildPicture(UiNode place)
    {
        UiNode emblem = place.AddChild("Emblem").AlongTop(170, below: 14);
        emblem.AddRays(220);
        _medal = PerkMedal.AddHexagon(emblem, 150);
        _descText = AddDescription(place, height: 96);
    }

    protected override void SetupImpl(PerkUnlock unlock)
    {
        // The perk must be known to PerkManager: a null result would fail on this line.
        PerkConfigBase config = Runtime.Current.World.Require<PerkManager>().GetPerk(unlock.PerkType)!.Config;
        _medal.Show(unlock.PerkType);
        NameText.Text = Localization.LocalizeCode(config.NameKey);
        // A line with a single space keeps what the perk does apart from its info text.
        _descText.Text = $"{Localization.LocalizeCode(config.DescKey)}\n \n{Localization.LocalizeCode(config.InfoKey)}";
    }
}
