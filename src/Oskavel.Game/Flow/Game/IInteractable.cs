namespace Oskavel.Game.Flow.Game;

/// <summary>Something on the board that takes taps for itself. Its shape lies on the layer "Interactable".</summary>
public interface IInteractable
{
    void Interact();
}
