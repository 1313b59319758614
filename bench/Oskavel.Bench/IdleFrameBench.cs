/*
 * Shows what the engine's frame costs when 10,000 objects, each with a bare MeshRenderer, sit idle
 * under one parent. Both benchmarks use the same crowd, and neither changes it.
 */
using BenchmarkDotNet.Attributes;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Bench;

/// <summary>A frame in which not one of 10,000 objects has anything to do, beside a loop that only reads each.</summary>
[MemoryDiagnoser]
public class IdleFrameBench
{
    private Runtime _runtime = null!;
    private SceneObject _crowd = null!;

    [GlobalSetup]
    public void Gather()
    {
        _runtime = new Runtime();
        _crowd = _runtime.World.Scene.Add("Crowd");
        for (int i = 0; i < 10_000; i++)
            _crowd.AddChild("Idle").Add<MeshRenderer>();
        // One frame ahead, so that first-frame work for the new objects stays out of the
        // measurement.
        _runtime.Step(1f / 60);
    }

    [GlobalCleanup]
    public void Leave() => _runtime.Dispose();

    [Benchmark(Baseline = true)]
    public int WalkOnce()
    {
        int active = 0;
        foreach (SceneObject idle in _crowd.Children)
        {
            if (idle.IsActive)
                active++;
        }

        // Returned so that the compiler can't drop the loop as unused.
        return active;
    }

    [Benchmark]
    public void Frame() => _runtime.Step(1f / 60);
}
