namespace Oskavel.Engine.Ui.Events;

/// <summary>Takes a press and release of the right mouse button on its node.</summary>
public interface IRightClickHandler
{
    void OnRightClick(UiPointer pointer);
}
