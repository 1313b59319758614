using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>A line over the land with a car on it.</summary>
public sealed class Road : Component
{
    public required LineRenderer LineRenderer { get; init; }

    public required RoadCar Car { get; init; }

    /// <param name="roadPath">World positions; null shows nothing.</param>
    public void Init(List<Vector3>? roadPath)
    {
        Car.Object.SetActive(false);
        LineRenderer.Object.SetActive(false);
        CreateRoad(roadPath);
    }

    public void CreateRoad(List<Vector3>? roadPath)
    {
        if (roadPath == null)
            return;

        LineRenderer.SetPoints([.. roadPath]);
        LineRenderer.Object.SetActive(roadPath.Count > 2);
        Car.Object.SetActive(true);
        Car.Init(this, roadPath);
    }
}
