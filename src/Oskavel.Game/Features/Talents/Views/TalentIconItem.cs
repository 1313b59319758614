/*
 * Holds three medals for one perk, one for each state, and shows one of them at a time. Build
 * creates them all, so a change of state only switches nodes. The setters are independent of each
 * other and can be called in any order once Build has run.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>A talent's picture in the Classic skin: grey while locked, round for a passive perk, a hexagon for an active one.</summary>
public sealed class TalentIconItem : UIElementBase
{
    private readonly Dictionary<States, PerkMedal> _medals = [];
    private readonly List<Label> _levelLabels = [];

    public enum States
    {
        Locked = 0,
        Passive = 1,
        Active = 2,
    }

    public void SetPerkType(PerkTypes perkType)
    {
        // Hidden medals are updated too, so a later SetState finds the right picture without
        // another call.
        foreach ((States state, PerkMedal medal) in _medals)
            medal.Show(perkType, isLocked: state == States.Locked);
    }

    public void SetState(States shown)
    {
        // Until the first call nothing here has hidden a medal, so a new item needs a state before
        // it looks right.
        foreach ((States state, PerkMedal medal) in _medals)
            medal.Node.SetActive(state == shown);
    }

    public void SetLevel(int level) => _levelLabels.ForEach(label => label.Text = $"{level}");

    protected override void Build(UiNode root)
    {
        _medals[States.Locked] = PerkMedal.AddRound(root, 100);
        _medals[States.Passive] = PerkMedal.AddRound(root, 100);
        _medals[States.Active] = PerkMedal.AddHexagon(root, 108);
        _medals[States.Locked].Node.AddIcon("lock", 34, Theme.Current.Body.Color).Node.At(Align.BottomRight, new Vector2(34));
        // Only these two get a level badge; the locked medal has a lock in the same corner.
        foreach (States state in new[] { States.Passive, States.Active })
            _levelLabels.Add(_medals[state].Node.AddBadge(Align.BottomRight, new Vector2(38), new Vector2(4, -4)));
    }
}
