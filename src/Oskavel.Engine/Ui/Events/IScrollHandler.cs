namespace Oskavel.Engine.Ui.Events;

/// <summary>A component that the wheel turns while the mouse is over its node or what lies below it.</summary>
public interface IScrollHandler
{
    void OnScroll(UiPointer pointer);
}
