using Oskavel.Engine.App;

namespace Oskavel.Engine.Scenes;

/// <summary>
/// A scene on its way. Its objects are built a few in each frame while the old scene goes on; at 0.9 it waits for leave, then
/// takes the old scene's place.
/// </summary>
public sealed class SceneLoad
{
    internal const float Built = 0.9f;

    /// <summary>In so many frames every scene is built, however much it holds.</summary>
    private const int MostFrames = 10;

    private readonly IEnumerator<SceneObject> _steps;
    private readonly int _count;
    private readonly List<SceneObject> _roots = [];
    private readonly TaskCompletionSource _done = new();

    internal SceneLoad(string name, IReadOnlyCollection<Func<SceneObject>> roots)
    {
        SceneName = name;
        _count = roots.Count;
        _steps = roots.Select(make => make()).GetEnumerator();
    }

    public string SceneName { get; }

    /// <summary>0 to 0.9 while it is built, 1 when it is the scene that plays.</summary>
    public float Progress { get; private set; }

    /// <summary>Leave to take the old scene's place.</summary>
    public bool MayActivate { get; set; } = true;

    public bool IsDone { get; private set; }

    /// <summary>Ends when the new scene plays and all in it has woken.</summary>
    public Task Done => _done.Task;

    internal void Step(World world)
    {
        if (Progress < Built)
        {
            int left = _count / MostFrames + 1;
            while (left > 0 && TryBuildNext())
                left--;
            if (left == 0)
                return;
            Progress = Built;
        }

        if (MayActivate)
            Activate(world);
    }

    internal void Finish(World world)
    {
        while (TryBuildNext())
        {
        }

        Activate(world);
    }

    private bool TryBuildNext()
    {
        try
        {
            if (!_steps.MoveNext())
                return false;
            _roots.Add(_steps.Current);
        }
        catch (Exception error)
        {
            // The rest of the scene may well do without the one object that can't be made.
            Log.Exception(error);
            return false;
        }

        Progress = Math.Min(Built, Built * _roots.Count / Math.Max(1, _count));
        return _roots.Count < _count;
    }

    private void Activate(World world)
    {
        world.Replace(new Scene(SceneName), _roots);
        IsDone = true;
        Progress = 1f;
        _done.TrySetResult();
    }
}
