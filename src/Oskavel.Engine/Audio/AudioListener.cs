using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Audio;

/// <summary>Where spatial sounds are heard from, usually beside the camera.</summary>
public sealed class AudioListener : Component;
