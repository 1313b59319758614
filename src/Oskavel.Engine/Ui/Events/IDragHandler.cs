namespace Oskavel.Engine.Ui.Events;

/// <summary>A component that can be dragged by its node or what lies below it.</summary>
public interface IDragHandler
{
    /// <summary>Called when a press has moved far enough; returning false passes the drag on to the ancestors.</summary>
    bool TakesDrag(UiPointer pointer) => true;

    void OnDragBegin(UiPointer pointer);
    void OnDrag(UiPointer pointer);
    void OnDragEnd(UiPointer pointer);
}
