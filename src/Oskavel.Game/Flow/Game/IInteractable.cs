namespace Oskavel.Game.Flow.Game;

/// <summary>
/// Something on the board that reacts to taps. One with a shape on the layer "Interactable" takes them for itself; one that is a part
/// of a placed tile gets those that neither put something there nor erase.
/// </summary>
public interface IInteractable
{
    void Interact();
}
