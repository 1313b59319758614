using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Generation.Hand;

/// <summary>A tile of the stack on its way to its place. Once it has arrived it moves no more.</summary>
internal sealed class StackedTile(HexCoverData tile, SampleHex hex)
{
    private const float Near = 1e-4f;

    private Vector3 _velocity;
    private float _scaleVelocity;
    private float _angleVelocity;
    private float _angle = HexExt.SextantRotationToEuler(tile.SextantRotation);

    public HexCoverData Tile => tile;

    /// <summary>Smaller tiles are as thick as large ones.</summary>
    public static Vector3 Flat(float scale) => new(scale, 1, scale);

    public void Glide(Vector3 position, float scale, float smoothTime, float deltaTime)
    {
        SceneObject thing = hex.Object;
        Vector3 place = Smoothing.Step(thing.LocalPosition, position, ref _velocity, smoothTime, deltaTime);
        thing.LocalPosition = Vector3.Distance(place, position) < Near ? position : place;
        thing.LocalScale = Flat(Step(thing.LocalScale.X, scale, ref _scaleVelocity, smoothTime, deltaTime));
    }

    public void Turn(float smoothTime, float deltaTime) =>
        _angle = Step(_angle, HexExt.SextantRotationToEuler(tile.SextantRotation), ref _angleVelocity, smoothTime, deltaTime);

    /// <summary>Shows the side that the player would see of it on the board.</summary>
    /// <param name="viewRotation">How far the view of the board is turned, in degrees.</param>
    public void ShowFrom(float viewRotation) => hex.Object.LocalRotation = Rotations.AboutY(_angle - viewRotation);

    public void SetBiome(BiomeTypes biome)
    {
        foreach (CoverElement element in tile.Elements)
            hex.ChangeSectorBiome(biome, element);
    }

    /// <summary>Returns its pooled objects and destroys itself.</summary>
    public void Destroy()
    {
        hex.OnBeforeDestroy();
        hex.Object.Destroy();
    }

    private static float Step(float current, float target, ref float velocity, float smoothTime, float deltaTime)
    {
        float value = Smoothing.Step(current, target, ref velocity, smoothTime, deltaTime);
        return MathF.Abs(value - target) < Near ? target : value;
    }
}
