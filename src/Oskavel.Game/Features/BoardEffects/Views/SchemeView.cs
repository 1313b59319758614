/*
 * Init builds the mesh once, from the hexes that AreaRing gives around the zero coordinate, so
 * SetRotation only has to turn the object about its Y axis to show another sextant.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Marks the land around a pending tile that carries effects.</summary>
public sealed class SchemeView : Component
{
    public required MeshRenderer MeshFilter { get; init; }

    public int GridRadius { get; init; } = 4;

    public void Init() => MeshFilter.Mesh = MeshGenerator.GetHexesMesh(HexCoord.AreaRing(HexCoord.Zero, GridRadius), null, Vector2.Zero, isMappedToWorld: false);

    public void SetRotation(int sextant) => Object.Euler = new Vector3(0, HexExt.SextantRotationToEuler(sextant), 0);
}
