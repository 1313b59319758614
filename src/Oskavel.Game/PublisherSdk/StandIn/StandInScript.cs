using Oskavel.Game.PublisherSdk.InPlay;

namespace Oskavel.Game.PublisherSdk.StandIn;

/// <summary>
/// What the stand-in answers where the publisher's advertising service would decide: the section "stand_in" of the settings.
/// <c>content/remote-config.example.json</c> shows every key.
/// </summary>
public sealed class StandInScript
{
    /// <summary>Whether there are interstitials. Each is a card that says that it is simulated.</summary>
    public bool interstitials;

    /// <summary>What is offered in place of an interstitial; null for no offer.</summary>
    public ScriptedOffer? offer;

    /// <summary>The in-play advertisement that is loaded; null for no advertisement.</summary>
    public InPlayRevenueData? in_play;

    /// <summary>The ids of the publisher's other apps that count as installed; these are not promoted.</summary>
    public List<string>? installed_apps;
}
