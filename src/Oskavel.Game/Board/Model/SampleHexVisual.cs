/*
 * Redraws through the base class, then collects the renderers under CoversRoot, and on later
 * frames hands them the object's X, Z and yaw. Frames without noticeable movement write nothing. A
 * redraw rents new covers, so the renderer list and the remembered rotation are reset together.
 * The matching-reward mark is rented and returned here, beside what the base rents.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Rewards.Matching;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// Draws a tile beside the board. The grain of its surfaces stays with the ground while it moves and turns, so each of its
/// parts is told where it is.
/// </summary>
public sealed class SampleHexVisual : HexVisual
{
    private List<MeshRenderer> _renderers = [];
    private MatchingRewardOnHexIndicator? _matchingIndicator;
    private Vector3 _position;
    private Quaternion _rotation;

    public ITemplate<MatchingRewardOnHexIndicator>? MatchingIndicatorTemplate { get; init; }

    public override void UpdateVisualFromHexData(HexCoverData? data)
    {
        base.UpdateVisualFromHexData(data);
        _renderers = CoversRoot.GetAllInChildren<MeshRenderer>();
        // A zero quaternion has dot product 0 with any rotation, so the next frame writes to the
        // new renderers even if the tile stands still.
        _rotation = default;
        if (data != null)
            UpdateMatchingIndicator(data);
    }

    public void UpdateMatchingIndicator(HexCoverData data)
    {
        Return(ref _matchingIndicator);
        if (data.TileType == CoverRarityTypes.MatchingReward)
            _matchingIndicator = Rent(MatchingIndicatorTemplate);
    }

    protected override void GiveBack()
    {
        base.GiveBack();
        Return(ref _matchingIndicator);
    }

    protected override void OnFrame()
    {
        if (_renderers.Count == 0)
            return;

        Vector3 position = Object.Position;
        Quaternion rotation = Object.Rotation;
        // Compares with the last written pose, not the last frame's, so slow drift adds up until
        // it passes about 0.00001 units or 0.16 degrees.
        if ((position - _position).LengthSquared() < 9.9999994e-11f && Quaternion.Dot(rotation, _rotation) > 0.999999f)
            return;

        _position = position;
        _rotation = rotation;
        (float sin, float cos) = MathF.SinCos(Object.Euler.Y * Rotations.DegreesToRadians);
        foreach (MeshRenderer renderer in _renderers)
            renderer.SetValue("_TexTransform2D", new Vector4(position.X, position.Z, sin, cos));
    }
}
