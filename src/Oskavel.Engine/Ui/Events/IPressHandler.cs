namespace Oskavel.Engine.Ui.Events;

/// <summary>
/// A component that wants to know of presses on its node or below it. Each press has exactly one release, wherever the pointer
/// is by then; it comes early when the press turns into a drag that another handler takes.
/// </summary>
public interface IPressHandler
{
    void OnPress(UiPointer pointer);
    void OnRelease(UiPointer pointer);
}
