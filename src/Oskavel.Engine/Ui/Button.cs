using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui.Events;
using R3;

namespace Oskavel.Engine.Ui;

/// <summary>Makes its node clickable. It shrinks while pressed; place and scale of the node stay free for tweens.</summary>
public class Button : Component, IPressHandler, IClickHandler, IHoverHandler
{
    private const float PressedSize = 0.94f;
    private const float HoveredSize = 1.03f;
    private const float LockedOpacity = 0.45f;
    private const float AppearingSize = 0.6f;

    // The fraction of the distance that is left after a second: quick, but visible.
    private const float Rest = 1e-9f;

    // So many seconds the player has to see a price before paying it.
    private const double ReadingTime = 0.5;

    private bool _isPressed;
    private bool _isHovered;
    private double _priceSince;

    public UiNode Node => (UiNode)Object;

    /// <summary>A press and its release on the button.</summary>
    public EventStream<Unit> Clicked { get; } = new();

    /// <summary>True when it is pressed and false when it is let go, for what goes on as long as it is held.</summary>
    public EventStream<bool> Held { get; } = new();

    /// <summary>While false it is faint, and clicks do nothing.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>
    /// What a click costs, in any words that change with it; null for a button that costs nothing. A press counts only when the price has
    /// been seen for half a second, and as long after each click. So nobody pays by a tap that was meant for something else, or
    /// by the second of two.
    /// </summary>
    public string? Price
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            LetPriceBeRead();
        }
    }

    bool IClickHandler.TakesPress => Price == null || Runtime.Current.Clock.ExactRealTime - _priceSince >= ReadingTime;

    /// <summary>The node that shrinks while pressed; null for the button's own node.</summary>
    public UiNode? Face { get; set; }

    /// <summary>Clicks it, as a tap would.</summary>
    public virtual void Click()
    {
        if (!IsInteractable || !IsOn)
            return;

        LetPriceBeRead();
        Clicked.Raise(Unit.Default);
    }

    /// <summary>Shows it: it grows and fades into its place, where it takes clicks from the start.</summary>
    public void Appear()
    {
        Object.SetActive(true);
        UiNode face = Face ?? Node;
        (face.Squeeze, face.Faintness) = (AppearingSize, 0);
    }

    /// <summary>Its price shows anew, for example because what covered it has gone.</summary>
    public void LetPriceBeRead() => _priceSince = Runtime.Current.Clock.ExactRealTime;

    void IPressHandler.OnPress(UiPointer pointer) => Hold(true);
    void IPressHandler.OnRelease(UiPointer pointer) => Hold(false);
    void IClickHandler.OnClick(UiPointer pointer) => Click();
    void IHoverHandler.OnEnter(UiPointer pointer) => _isHovered = pointer.Id == 0;
    void IHoverHandler.OnExit(UiPointer pointer) => _isHovered = false;

    protected override void OnEnable() => LetPriceBeRead();

    protected override void OnLateFrame()
    {
        UiNode face = Face ?? Node;
        float size = !IsInteractable ? 1f : _isPressed ? PressedSize : _isHovered ? HoveredSize : 1f;
        float opacity = IsInteractable ? 1f : LockedOpacity;
        if (face.Squeeze != size)
            face.Squeeze = Towards(size, face.Squeeze);
        if (face.Faintness != opacity)
            face.Faintness = Towards(opacity, face.Faintness);
    }

    protected override void OnDisable()
    {
        _isPressed = _isHovered = false;
        (Face ?? Node).Squeeze = 1f;
    }

    private void Hold(bool isHeld)
    {
        _isPressed = isHeld;
        if (IsInteractable || !isHeld)
            Held.Raise(isHeld);
    }

    private static float Towards(float wish, float now)
    {
        float next = wish + (now - wish) * MathF.Pow(Rest, Runtime.Current.Clock.RealDeltaTime);
        return MathF.Abs(next - wish) < 0.002f ? wish : next;
    }
}
