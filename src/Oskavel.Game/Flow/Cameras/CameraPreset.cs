using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>What lies behind the board.</summary>
public sealed class CameraPreset
{
    /// <summary>Made by code; null leaves the plain colour.</summary>
    [JsonIgnore]
    public ITemplate<Component>? BgVisual { get; set; }

    public Color BgColor { get; set; }
}
