using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Presents a new perk by its picture and what it does.</summary>
public sealed class PerkUnlockStateUI : BaseUnlockStateUI<PerkUnlock>
{
    private const float DescriptionHeight = 96;

    private PerkMedal _medal = null!;
    private Label _descText = null!;

    protected override void BuildPicture(UiNode place)
    {
        UiNode emblem = place.AddChild("Emblem").AlongTop(170, below: 14);
        emblem.AddRays(220);
        _medal = PerkMedal.AddHexagon(emblem, 150);
        _descText = place.AddText("", Theme.Current.Body with { Size = 22 });
        _descText.FitsRoom = true;
    }

    /// <summary>The name moves up, and the description takes its place at the card's lower edge.</summary>
    protected override void OnWake()
    {
        base.OnWake();
        float nameHeight = NameText.Node.SizeDelta.Y;
        NameText.Node.AlongBottom(nameHeight, above: DescriptionHeight);
        _descText.Node.AlongBottom(DescriptionHeight, above: -nameHeight);
    }

    protected override void SetupImpl(PerkUnlock unlock)
    {
        PerkConfigBase config = Runtime.Current.World.Require<PerkManager>().GetPerk(unlock.PerkType)!.Config;
        _medal.Show(unlock.PerkType);
        NameText.Text = Localization.LocalizeCode(config.NameKey);
        _descText.Text = $"{Localization.LocalizeCode(config.DescKey)}\n \n{Localization.LocalizeCode(config.InfoKey)}";
    }
}
