namespace Oskavel.Game.Flow.Cameras;

/// <summary>How the view shakes.</summary>
/// <param name="Duration">In seconds.</param>
/// <param name="Frequency">Swings in a second.</param>
public sealed record CamShakeSettings(float Duration = 0.5f, float Amplitude = 2, float Frequency = 3);
