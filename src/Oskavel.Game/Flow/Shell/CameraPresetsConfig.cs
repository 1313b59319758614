namespace Oskavel.Game.Flow.Shell;

/// <summary>The backgrounds from which each level gets one.</summary>
public sealed class CameraPresetsConfig
{
    public BackgroundChangeModes BackgroundChangeMode { get; set; }
    public int DefaultPresetIndex { get; set; }
    public IReadOnlyList<CameraPreset> Presets { get; set; } = [];

    /// <summary>The first one for an index that leads nowhere; none when there are none at all.</summary>
    public CameraPreset? GetPreset(int index) => Presets.ElementAtOrDefault(index) ?? Presets.FirstOrDefault();
}
