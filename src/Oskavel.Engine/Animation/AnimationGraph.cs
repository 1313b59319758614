namespace Oskavel.Engine.Animation;

/// <summary>
/// The states of an animated thing and the transitions between them. One graph serves all animators of a kind; the first state
/// is where they start.
/// </summary>
public sealed class AnimationGraph
{
    private readonly Dictionary<string, AnimationState> _states = [];
    private readonly List<AnimationWay> _ways = [];

    internal AnimationState? First { get; private set; }
    internal IReadOnlyList<AnimationWay> Ways => _ways;

    /// <param name="clip">Null for the pose in which the parts were built.</param>
    /// <param name="speedBy">The float parameter that multiplies the state's speed.</param>
    public AnimationGraph State(string name, Clip? clip = null, string? speedBy = null)
    {
        var state = new AnimationState(name, clip, speedBy);
        _states.Add(name, state);
        First ??= state;
        return this;
    }

    /// <summary>
    /// Adds a transition, taken when the trigger is set and the condition holds; with neither, at the end of the clip.
    /// </summary>
    /// <param name="from">Null for every state.</param>
    /// <param name="fade">Seconds of the cross-fade.</param>
    public AnimationGraph Way(
        string? from, string to, string? trigger = null, Func<Animator, bool>? when = null, float fade = 0)
    {
        _ways.Add(new AnimationWay(from == null ? null : Find(from), Find(to), trigger, when, fade));
        return this;
    }

    internal AnimationState Find(string name) =>
        _states.GetValueOrDefault(name) ?? throw new ArgumentException($"There is no animation state '{name}'.", nameof(name));
}
