using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Art.Sounds;
using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Which clips belong to each sound placement, in one set or several.</summary>
public sealed class SoundConfig
{
    /// <summary>The configuration of the running game.</summary>
    public static SoundConfig Current => Runtime.Current.Static<Asset>().Value;

    /// <summary>The set for players who have no stored set yet.</summary>
    public int ConfigurationId { get; set; }

    /// <summary>Seconds in which one piece of music gives way to the next.</summary>
    public float CrossFadeDuration { get; set; } = 3;

    /// <summary>How loud the first piece of music is; those that fade in after it reach 1.</summary>
    public float MusicVolume { get; set; } = 0.5f;

    [JsonIgnore]
    public AudioGroup SoundsMixerGroup { get; } = new("Sounds");

    [JsonIgnore]
    public AudioGroup MusicMixerGroup { get; } = new("Music");

    public IReadOnlyList<SoundConfiguration> SoundConfigurations { get; set; } = [];

    /// <summary>
    /// The active set. The first one that a player gets is stored and used as long as it exists, whatever the remote settings
    /// say later.
    /// </summary>
    [JsonIgnore]
    public int SoundConfigurationId
    {
        get
        {
            Preferences stored = Runtime.Current.Preferences;
            int own = stored.GetInt(GameKeys.SoundConfiguration, defaultValue: int.MinValue);
            if (IsValidSoundConfigurationIndex(own))
                return own;

            int remote = QuendleExt.GetQuendleGameConfig().game_soundconfig_id;
            int id = QuendleExt.IsQuendleEnabled && IsValidSoundConfigurationIndex(remote) ? remote : ConfigurationId;
            if (!IsValidSoundConfigurationIndex(id))
                return 0;
            stored.SetInt(GameKeys.SoundConfiguration, id);
            return id;
        }
    }

    /// <summary>Starts loading it on a worker thread, so that the first sound doesn't wait for it.</summary>
    public static void Prepare()
    {
        Asset asset = Runtime.Current.Static<Asset>();
        Task.Run(() => asset.Value);
    }

    public bool IsValidSoundConfigurationIndex(int id) => SoundConfigurations.Any(set => set.ConfigurationId == id);

    /// <summary>The placements of the active set; null when there is no such set.</summary>
    public IReadOnlyList<SoundPlacementConfiguration>? SoundPlacementConfigurations()
    {
        int id = SoundConfigurationId;
        return SoundConfigurations.FirstOrDefault(set => set.ConfigurationId == id)?.SoundPlacementConfiguration;
    }

    /// <summary>Every set also gets the placements that features list, unless it has its own entry for one.</summary>
    private static SoundConfig Read(ContentFiles content, RandomSource random)
    {
        var sounds = new SoundLibrary(content, random);
        SoundConfig config = content.ReadJson<SoundConfig>("config/SoundConfig.json", new AudioClipsConverter(sounds)) ?? new SoundConfig();
        SoundPlacementConfiguration[] ofFeatures = [.. sounds.Placements.Select(placement => Resolve(placement, sounds))];
        foreach (SoundConfiguration set in config.SoundConfigurations)
        {
            IReadOnlyList<SoundPlacementConfiguration> own = set.SoundPlacementConfiguration;
            set.SoundPlacementConfiguration =
                [.. own, .. ofFeatures.Where(added => own.All(entry => entry.SoundPlacement != added.SoundPlacement))];
        }

        return config;
    }

    private static SoundPlacementConfiguration Resolve(PlacementRecipe placement, SoundLibrary sounds)
    {
        List<AudioClip> clips = [];
        foreach (string name in placement.AudioClips)
        {
            if (sounds.Find(name) is { } takes)
                clips.AddRange(takes);
            else
                Log.Error($"content/sounds/ has no sound '{name}' for {placement.SoundPlacement}, or not its instrument.");
        }

        return new() { SoundPlacement = placement.SoundPlacement, AudioClips = clips, ClimbsWithin = placement.ClimbsWithin };
    }

    private sealed class Asset
    {
        private readonly Lazy<SoundConfig> _config;

        public Asset()
        {
            ContentFiles content = Runtime.Current.Content;
            var random = new RandomSource((ulong)Runtime.Current.Clock.UtcNow.Ticks); // Another arrangement at each start.
            _config = new Lazy<SoundConfig>(() => Read(content, random));
        }

        public SoundConfig Value => _config.Value;
    }
}
