namespace Oskavel.Engine.Ui.Events;

/// <summary>A component that can be dragged by its node or what lies below it.</summary>
public interface IDragHandler
{
    /// <summary>Asked when a press has moved far enough; a refusal passes the drag on to who lies above in the tree.</summary>
    bool TakesDrag(UiPointer pointer) => true;

    void OnDragBegin(UiPointer pointer);
    void OnDrag(UiPointer pointer);
    void OnDragEnd(UiPointer pointer);
}
