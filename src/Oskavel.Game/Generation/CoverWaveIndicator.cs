/*
 * Shows a marker over the piece where a tile's cover wave starts, and is reused through a pool.
 * Both pool hooks hide the visual, and Init shows it only for a tile that has wave data, so Init
 * has to follow each rent.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Generation;

/// <summary>Marks the piece of a tile from which a cover wave will run.</summary>
public sealed class CoverWaveIndicator : PoolableObject
{
    public SceneObject? VisualRoot { get; init; }

    /// <summary>Is put over the marked piece.</summary>
    public SceneObject? MovingRoot { get; init; }

    public void Init(HexBase? hex) => AlignHexPart(hex?.HexCoverData);

    public override void OnBeforeRentFromPool()
    {
        base.OnBeforeRentFromPool();
        VisualRoot?.SetActive(false);
    }

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        VisualRoot?.SetActive(false);
    }

    private void AlignHexPart(HexCoverData? data)
    {
        // Without a tile, cover data or a wave nothing is touched, so after a rent the visual
        // stays hidden.
        if (data?.CoverWaveData is not { } wave)
            return;

        VisualRoot?.SetActive(true);
        if (data.GetElement(wave.Origin) is { } element)
        {
            // The element origin depends only on the piece's size, so it is turned about the
            // vertical axis to the sextant where the wave starts.
            Quaternion turn = Rotations.Euler(new Vector3(0, HexExt.SextantRotationToEuler(wave.Origin), 0));
            MovingRoot?.LocalPosition = Vector3.Transform(HexExt.GetElementOrigin(element.Size), turn);
        }
    }
}
