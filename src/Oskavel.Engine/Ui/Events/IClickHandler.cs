namespace Oskavel.Engine.Ui.Events;

/// <summary>A component that is clicked when a press and its release both lie on its node or below it.</summary>
public interface IClickHandler
{
    /// <summary>While false, presses and their releases on it are ignored.</summary>
    bool TakesPress => true;

    void OnClick(UiPointer pointer);
}
