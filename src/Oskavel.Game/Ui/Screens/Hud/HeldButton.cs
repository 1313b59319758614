/*
 * Runs a subclass's Step once per frame between the press and the release of the button on the
 * same object; without a button it does nothing.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Makes a button do something in every frame for as long as it is held.</summary>
public abstract class HeldButton : Component
{
    private IDisposable? _held;
    private Routine? _routine;

    protected override void OnWake() => _held = Get<Button>()?.Held.Subscribe(isHeld =>
    {
        // Release and press both end the running routine, so two never overlap. The loop in Repeat
        // has no other exit of its own.
        _routine?.Dispose();
        if (isHeld)
            Press();
    });

    protected override void OnDestroy() => _held?.Dispose();

    protected virtual void Press() => _routine = StartRoutine(Repeat());

    protected abstract void Step();

    private IEnumerator<Pause> Repeat()
    {
        while (true)
        {
            Step();
            yield return Pause.Frame;
        }
    }
}
