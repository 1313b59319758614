using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Board.Covers;

/// <summary>A template that takes part in a pick with the weight that it is authored with.</summary>
public readonly record struct WeightedTemplate<T>(ITemplate<T> Template) : IWeighedElement
    where T : Component, IWeighedElement
{
    public float GetWeight() => Template.Prototype.GetWeight();
}
