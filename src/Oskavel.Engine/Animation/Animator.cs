using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Engine.Animation;

/// <summary>
/// Plays the clips of an animation graph on its object's parts. Parameters lead it from state to state; events in the
/// clips call back, with or without a window.
/// </summary>
public sealed partial class Animator(AnimationGraph graph) : Component
{
    private readonly Dictionary<string, float> _values = [];
    private readonly HashSet<string> _triggers = [];
    private readonly Dictionary<string, Signal> _awaited = [];

    /// <summary>Multiplies the speed of all states.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>The name of the state that plays.</summary>
    public string State => _now.State.Name;

    /// <summary>Raised with the event's name when a clip reaches an event.</summary>
    public event Action<string>? Called;

    /// <summary>Completes synchronously when the next event of that name is raised.</summary>
    public Task Event(string name, CancellationToken token = default)
    {
        if (!_awaited.TryGetValue(name, out Signal? signal))
            _awaited[name] = signal = new Signal();
        return signal.WaitAsync(token);
    }

    public int GetInt(string name) => (int)GetFloat(name);
    public float GetFloat(string name) => _values.GetValueOrDefault(name);
    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetInt(string name, int value) => SetFloat(name, value);
    public void SetFloat(string name, float value) => _values[name] = value;
    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    /// <summary>Stays set until a transition consumes it.</summary>
    public void SetTrigger(string name) => _triggers.Add(name);

    public void ResetTrigger(string name) => _triggers.Remove(name);

    internal bool IsTriggered(string name) => _triggers.Contains(name);

    /// <summary>Plays a state from its start, whatever plays now.</summary>
    public void Play(string state) => Enter(graph.Find(state), fade: 0);

    /// <summary>
    /// Restores the initial state: no parameter set, the first state from its start, the parts in their own pose.
    /// </summary>
    public void Reset()
    {
        _values.Clear();
        _triggers.Clear();
        Enter(graph.First!, fade: 0);
        Pose();
    }

    protected override void OnEnable()
    {
        _enteredInFrame = Runtime.Current.Clock.Frame;
        Runtime.Current.Animators.Add(this);
    }

    protected override void OnDisable() => Runtime.Current.Animators.Remove(this);
}
