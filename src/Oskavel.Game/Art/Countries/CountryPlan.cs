using System.Numerics;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Art.Countries;

/// <summary>What a country is like: x goes across it, y into its depth, from 0 on.</summary>
/// <param name="Name">Equal plans with equal names give equal countries.</param>
/// <param name="Depth">Between the rivers before and behind it.</param>
/// <param name="Covers">How much of the land each cover gets.</param>
/// <param name="Places">What needs open land around itself.</param>
/// <param name="Ways">What needs some open land along itself.</param>
internal sealed record CountryPlan(
    string Name,
    float Depth,
    IReadOnlyDictionary<CoverTypes, float> Covers,
    IReadOnlyList<Vector2> Places,
    IReadOnlyList<(Vector2 From, Vector2 To)> Ways);
