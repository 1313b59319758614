using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Destroys its object after it has been enabled for a time.</summary>
public sealed class DestroyByTimer : Component
{
    private float _elapsed;

    /// <summary>In seconds.</summary>
    public float LifeTime { get; set; } = 3;

    protected override void OnLateFrame()
    {
        _elapsed += Runtime.Current.Clock.DeltaTime;
        if (_elapsed >= LifeTime)
            Object.Destroy();
    }
}
