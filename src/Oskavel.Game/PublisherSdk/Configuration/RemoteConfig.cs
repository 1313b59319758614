using Newtonsoft.Json.Linq;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.CrossPromotion;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using Oskavel.Game.PublisherSdk.StandIn;

namespace Oskavel.Game.PublisherSdk.Configuration;

/// <summary>The settings that come from outside, in their sections (<see cref="RemoteConfigFiles"/>).</summary>
public sealed class RemoteConfig
{
    public RuntimeSection runtime = new();
    public RCQuendleGameSettingsDTO game_settings = new();
    public AdsSettings ads_settings = new();

    /// <summary>The places of advertisements and their groups, kept as they are written; the stand-in serves every place.</summary>
    public JToken? ads_places, ads_groups;

    public StandInScript stand_in = new();

    public sealed class RuntimeSection
    {
        /// <summary>The group of players that this one is counted in.</summary>
        public int segment;

        /// <summary>From 1 on, the lines of the SDK's log are also kept in a file.</summary>
        public int debug;

        /// <summary>What the promotion's slot may show.</summary>
        public CrossPromo.MediationType inplay_type;

        /// <summary>The address of the server that lists promotions, without a path. While it is empty, no request is made.</summary>
        public string promo_server = "";

        /// <summary>1 offers an account with the publisher.</summary>
        public int quen_auth;
    }
}
