/*
 * Gives an element the whole-number weight by which ListExt.RandomElementByIntWeight draws.
 */
namespace Oskavel.Game.Core;

/// <inheritdoc cref="IWeighedElement"/>
public interface IWeighedIntElement
{
    int GetWeight();
}
