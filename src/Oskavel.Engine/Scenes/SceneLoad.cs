using Oskavel.Engine.App;

namespace Oskavel.Engine.Scenes;

/// <summary>
/// A scene that is loading. Its objects are built a few in each frame while the old scene goes on; at 0.9 it waits for
/// <see cref="MayActivate"/>, then replaces the old scene.
/// </summary>
public sealed class SceneLoad
{
    internal const float Built = 0.9f;

    /// <summary>Every scene is built within this many frames, whatever its size.</summary>
    private const int MostFrames = 4;

    private readonly Func<SceneObject>[] _makers;
    private readonly List<SceneObject> _roots = [];
    private readonly TaskCompletionSource _done = new();
    private int _next;

    internal SceneLoad(string name, IReadOnlyCollection<Func<SceneObject>> roots)
    {
        SceneName = name;
        _makers = [.. roots];
    }

    public string SceneName { get; }

    /// <summary>0 to 0.9 while it is built, 1 when it is the scene that plays.</summary>
    public float Progress { get; private set; }

    /// <summary>Whether the new scene may replace the old one.</summary>
    public bool MayActivate { get; set; } = true;

    public bool IsDone { get; private set; }

    /// <summary>Completes when the new scene plays and all in it has woken.</summary>
    public Task Done => _done.Task;

    internal void Step(World world)
    {
        if (Progress < Built)
        {
            for (int left = _makers.Length / MostFrames + 1; left > 0 && _next < _makers.Length; left--)
                BuildNext();
            if (_next < _makers.Length)
                return;
            Progress = Built;
        }

        if (MayActivate)
            Activate(world);
    }

    internal void Finish(World world)
    {
        while (_next < _makers.Length)
            BuildNext();
        Activate(world);
    }

    private void BuildNext()
    {
        try
        {
            _roots.Add(_makers[_next++]());
        }
        catch (Exception error)
        {
            // One object that fails to build must not keep the rest of the scene from loading.
            Log.Exception(error);
        }

        Progress = Built * _next / _makers.Length;
    }

    private void Activate(World world)
    {
        world.Replace(new Scene(SceneName), _roots);
        IsDone = true;
        Progress = 1f;
        _done.TrySetResult();
    }
}
