namespace Oskavel.Game.Core.Collections;

/// <summary>Something that is picked at random as often as its weight says. Asking for the weight changes nothing.</summary>
public interface IWeighedElement
{
    float GetWeight();
}
