using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>
/// Makes a button do something in every frame for as long as it is held, at the same speed for every frame rate. After a short
/// click it goes on until the player has seen what it does.
/// </summary>
public abstract class HeldButton : Component
{
    private const float StepsPerSecond = 60, StepsOfClick = 15;

    private IDisposable? _held;
    private Routine? _routine;
    private bool _isHeld;

    /// <summary>The steps that the clicks so far have still to take.</summary>
    private float _due;

    protected override void OnWake() => _held = Get<Button>()?.Held.Subscribe(isHeld =>
    {
        _isHeld = isHeld;
        if (isHeld)
            Press();
    });

    protected override void OnDisable() => (_isHeld, _due) = (false, 0);

    protected override void OnDestroy() => _held?.Dispose();

    protected virtual void Press()
    {
        _due += StepsOfClick;
        _routine?.Dispose();
        _routine = StartRoutine(Repeat());
    }

    /// <param name="steps">How many steps the time since the last frame is worth.</param>
    protected abstract void Step(float steps);

    private IEnumerator<Pause> Repeat()
    {
        Take(1);
        while (_isHeld || _due > 0)
        {
            yield return Pause.Frame;
            float steps = Runtime.Current.Clock.RealDeltaTime * StepsPerSecond;
            Take(_isHeld ? steps : MathF.Min(steps, _due));
        }
    }

    private void Take(float steps)
    {
        _due = MathF.Max(0, _due - steps);
        Step(steps);
    }
}
