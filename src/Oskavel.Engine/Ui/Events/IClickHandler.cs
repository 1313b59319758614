namespace Oskavel.Engine.Ui.Events;

/// <summary>A component that is clicked when a press and its release both lie on its node or below it.</summary>
public interface IClickHandler
{
    void OnClick(UiPointer pointer);
}
