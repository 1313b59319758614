using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Storage;
using Oskavel.Game.Art.Sounds;
using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Shell;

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

    private sealed class Asset
    {
        private readonly Lazy<SoundConfig> _config;

        public Asset()
        {
            ContentFiles content = Runtime.Current.Content;
            _config = new Lazy<SoundConfig>(() =>
                content.ReadJson<SoundConfig>("config/SoundConfig.json", new AudioClipsConverter(new SoundLibrary(content))) ?? new SoundConfig());
        }

        public SoundConfig Value => _config.Value;
    }
}
