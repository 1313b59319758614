using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Art;

/// <summary>What a cover template is drawn with: all that is solid in one mesh, and its water in another.</summary>
internal sealed record CoverMeshes(Mesh Land, Mesh? Water)
{
    /// <summary>The props within <see cref="Land"/>.</summary>
    public IReadOnlyList<StandingProp> Props { get; init; } = [];

    public static CoverMeshes Build(string name, MeshBuilder land, MeshBuilder water) =>
        new(land.Build(name), water.VertexCount > 0 ? water.Build($"{name} water") : null);
}
