/*
 * Supplies the whole-number weights that ListExt.RandomElementByIntWeight adds up and draws from.
 */
namespace Oskavel.Game.Core.Collections;

/// <inheritdoc cref="IWeighedElement"/>
public interface IWeighedIntElement
{
    int GetWeight();
}
