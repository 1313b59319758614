/*
 * Turns key events into streams and a direction that the game can follow. HandleKey raises one-off
 * commands at once, but for Q and E it only sets flags, from which OnFrame raises a rotation in
 * each frame. The arrow keys together give one direction, which a handled release of the pointer
 * also resets to None.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Q and E turn the view, Escape goes back. What is typed into a text field is ignored.</summary>
public sealed partial class InputManager
{
    private const float DegreesPerSecond = 60;

    private readonly EventStream<float> _onCameraRotationDelta = new();
    private readonly EventStream<Unit> _onDevMenu = new();
    private readonly EventStream<Unit> _onTileBuilder = new();
    private readonly EventStream<Unit> _onBackEsc = new();
    private readonly ReactiveValue<Directions> _handlingDirection = new();
    private bool _turnsLeft;
    private bool _turnsRight;

    /// <summary>How far the view turns in this frame, in degrees.</summary>
    public Observable<float> OnCameraRotationDeltaAsObservable() => _onCameraRotationDelta;

    public Observable<Unit> OnDevMenuAsObservable() => _onDevMenu;

    public Observable<Unit> OnTileBuilderAsObservable() => _onTileBuilder;

    public Observable<Unit> OnBackEscAsObservable() => _onBackEsc;

    /// <summary>Where the arrow keys point.</summary>
    public ReadOnlyReactiveValue<Directions> HandlingDirection => _handlingDirection;

    public bool GetKey(Key key) => Runtime.Current.Input.IsDown(key);

    protected override void OnFrame()
    {
        // Scaling by the frame time keeps the speed the same at any frame rate: a frame of 0.02 s
        // turns 1.2 degrees. With both flags set, the two raises cancel out.
        float degrees = Runtime.Current.Clock.DeltaTime * DegreesPerSecond;
        if (_turnsLeft)
            _onCameraRotationDelta.Raise(degrees);
        if (_turnsRight)
            _onCameraRotationDelta.Raise(-degrees);
    }

    private void HandleKey(KeyEvent happened)
    {
        bool isCommand = happened.IsDown && !Runtime.Current.Input.IsTextWanted;
        switch (happened.Key)
        {
            case Key.Q:
                // Letting go makes isCommand false and so ends the turn. Whether rotation is
                // enabled is read here, at the key event, not in each frame.
                _turnsLeft = isCommand && _rotationEnabled.Value;
                break;
            case Key.E:
                _turnsRight = isCommand && _rotationEnabled.Value;
                break;
            case Key.Left or Key.Right or Key.Up or Key.Down:
                _handlingDirection.Value = FindDirection();
                break;
            case Key.Escape or Key.Back when happened.IsDown:
                // Any stops at the first taker that returns true, so the rest aren't asked; the
                // stream is raised only if none used the key.
                if (!Runtime.Current.World.FindAll<ITakesBackKey>().AsEnumerable().Reverse().Any(taker => taker.TakeBackKey()))
                    _onBackEsc.Raise(Unit.Default);
                break;
            case Key.Backquote when isCommand:
                _onDevMenu.Raise(Unit.Default);
                break;
            case Key.T when isCommand:
                _onTileBuilder.Raise(Unit.Default);
                break;
        }
    }

    private Directions FindDirection()
    {
        // Opposite keys cancel out. Right and Up together give (1, 0, 1), normalized to about
        // (0.71, 0, 0.71).
        var pointed = new Vector3(Axis(Key.Left, Key.Right), 0, Axis(Key.Down, Key.Up));
        // Zero has to be caught first, because normalizing a vector without length gives NaN.
        return pointed == Vector3.Zero
            ? Directions.None
            : MathExt.GetMainDirectionFromVector(Vector3.Normalize(pointed), Config.DirectionDetectionThreshold);

        float Axis(Key negative, Key positive) => (GetKey(positive) ? 1 : 0) - (GetKey(negative) ? 1 : 0);
    }
}
