using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>The backgrounds from which each level gets one.</summary>
public sealed class CameraPresetsConfig
{
    public BackgroundChangeModes BackgroundChangeMode { get; set; }
    public int DefaultPresetIndex { get; set; }
    public IReadOnlyList<CameraPreset> Presets { get; set; } = [];

    /// <summary>Returns the first preset for an invalid index, and null when there are no presets.</summary>
    public CameraPreset? GetPreset(int index) => Presets.ElementAtOrDefault(index) ?? Presets.FirstOrDefault();
}
