/*
 * Turns a perk's payout into an announcement with a text, an icon and a flight of points.
 * ShowTriggeredPerk works these out from the resource and leaves the display to Announce. The view
 * also registers itself as a UI target while it exists, with its visual root as the position.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Announces a perk that pays during a level. Both skins have it.</summary>
public sealed class PerksTriggeredUIContemporary : TriggeredPerkView, IUITarget
{
    public void ShowTriggeredPerk(PerkBase perk, SessionResourceTypes resource, int amount, Action<int> collectAction)
    {
        // Soft is mapped here directly; only the other resources are converted by the controller.
        MovingPointTypes points = resource == SessionResourceTypes.Soft
            ? MovingPointTypes.Soft
            : Runtime.Current.World.Require<MovingPointsController>().ConvertSessionResourceToMovingPoints(resource);
        (string text, string icon) = resource switch
        {
            SessionResourceTypes.Soft => (perk.GetPerkTriggeredUiText(), "coin"),
            SessionResourceTypes.Stars => ($"+{amount}", "star"),
            SessionResourceTypes.Keys => ($"+{amount}", "key"),
            _ => ($"+{amount}", "tile"),
        };
        Announce(perk, $"{text} <sprite index=0>", icon, new Flight(points, Target: null, amount, collectAction));
    }

    public string GetTargetId() => "PerksTriggeredUI";

    public Vector3 GetButtonUiWorldPos() => VisualRoot.Position;

    public UiNode GetRectTransform() => VisualRoot;

    protected override void OnWake()
    {
        base.OnWake();
        _uiManager?.RegisterUiTarget(this);
    }

    protected override void OnDestroy()
    {
        // Undoes the registration made in OnWake before the base tears down, so that the manager
        // isn't left with a destroyed target.
        _uiManager?.UnregisterUiTarget(this);
        base.OnDestroy();
    }
}
