using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>
/// Makes a button do something in every frame for as long as it is held, at the same speed for every frame rate. A click takes at
/// least one step.
/// </summary>
public abstract class HeldButton : Component
{
    private const float StepsPerSecond = 60;

    private IDisposable? _held;
    private Routine? _routine;

    protected override void OnWake() => _held = Get<Button>()?.Held.Subscribe(isHeld =>
    {
        _routine?.Dispose();
        if (isHeld)
            Press();
    });

    protected override void OnDestroy() => _held?.Dispose();

    protected virtual void Press() => _routine = StartRoutine(Repeat());

    /// <param name="steps">How many steps the time since the last frame is worth.</param>
    protected abstract void Step(float steps);

    private IEnumerator<Pause> Repeat()
    {
        Step(1);
        while (true)
        {
            yield return Pause.Frame;
            Step(Runtime.Current.Clock.RealDeltaTime * StepsPerSecond);
        }
    }
}
