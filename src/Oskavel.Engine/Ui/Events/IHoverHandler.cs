namespace Oskavel.Engine.Ui.Events;

/// <summary>A component that knows when the mouse, or a pressed finger, comes over its node and leaves it.</summary>
public interface IHoverHandler
{
    void OnEnter(UiPointer pointer);
    void OnExit(UiPointer pointer);
}
