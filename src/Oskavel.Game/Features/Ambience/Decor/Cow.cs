using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Tweens;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>The cow of a <see cref="CowKidnapping"/>: it is lifted, vanishes, and appears again where it stood.</summary>
public sealed class Cow : Component
{
    private Vector3? _startPosition;
    private bool _isLifted;

    public required SceneObject Visual { get; init; }

    public required AuthoredTween ScaleUpTween { get; init; }

    /// <summary>Seconds from vanishing until it appears again.</summary>
    public float DelayBeforeSpawn { get; set; } = 1;

    public float LiftingSpeed { get; set; } = 0.2f;

    public void SetState(UFOStates state)
    {
        Visual.SetActive(state != UFOStates.GetingAway);
        _isLifted = state == UFOStates.Kidnapping;
        if (state != UFOStates.GetingAway)
            return;

        ReturnToStart();
        StartRoutine(AppearAgain());
    }

    protected override void OnStart()
    {
        // Local, so that it stays on a tile that is moved.
        _startPosition = Object.LocalPosition;
        ScaleUpTween.Restart();
    }

    protected override void OnDisable()
    {
        _isLifted = false;
        Visual.SetActive(true);
        ReturnToStart();
    }

    protected override void OnFrame()
    {
        if (_isLifted)
            Object.Position += Vector3.UnitY * (LiftingSpeed * Runtime.Current.Clock.DeltaTime);
    }

    private void ReturnToStart() => Object.LocalPosition = _startPosition ?? Object.LocalPosition;

    private IEnumerator<Pause> AppearAgain()
    {
        yield return Pause.Seconds(DelayBeforeSpawn);
        Visual.SetActive(true);
        ScaleUpTween.Restart();
    }
}
