using Oskavel.Engine.Animation;
using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Feeds one parameter of an animator.</summary>
public abstract class ParamsToAnimatorBase : Component
{
    protected readonly CompositeDisposable _compositeDisposable = new();

    /// <summary>When null, the animator of the same object is taken at wake.</summary>
    public Animator? Animator { get; set; }

    public string KeyName { get; set; } = "KeyName";

    protected override void OnWake() => Animator ??= Get<Animator>();

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
