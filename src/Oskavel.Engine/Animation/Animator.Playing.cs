/*
 * Plays an animator's current state and blends it with states that are fading out. Step advances
 * the clip and calls its events, then takes at most one transition, moves the fade on and writes
 * the pose to the parts. Transitions, Play and Reset all go through Enter, which notes the frame,
 * so that time moves a new state only from the next frame on.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Animation;

public sealed partial class Animator
{
    // Events at the very start of a clip are called too.
    private const float BeforeStart = -1;

    private readonly Dictionary<string, PosedPart?> _parts = [];
    /// <summary>
    /// Oldest first, and filled only while _fade is above 0, so WeightOf never divides by 0.
    /// </summary>
    private readonly List<Playing> _fading = [];
    private Playing _now = new(graph.First ?? throw new ArgumentException("An animation needs a state.", nameof(graph)));
    private float _fade;
    private float _faded;
    private int _enteredInFrame;

    /// <summary>A playing state: its time in the clip and its blend weight.</summary>
    private struct Playing(AnimationState state)
    {
        public readonly AnimationState State = state;
        public float Time = BeforeStart;
        public float Weight = 1;
        public bool HasEnded;
    }

    internal void Step(float seconds)
    {
        seconds *= Speed;
        int entered = _enteredInFrame;
        if (entered != Runtime.Current.Clock.Frame)
            Advance(seconds);
        // If an event handler has just entered a state, no transition replaces it in this frame.
        if (IsOn && entered == _enteredInFrame)
            TakeWay();
        Fade(seconds);
        Pose();
    }

    private void Enter(AnimationState state, float fade)
    {
        // Fixes the weights before the old fade is replaced. With 0.1 of 0.4 seconds passed, the
        // old state keeps 0.75 and the current one joins it with 0.25, so the sum stays 1.
        for (int i = 0; i < _fading.Count; i++)
            _fading[i] = _fading[i] with { Weight = WeightOf(_fading[i]) };
        if (fade > 0)
            _fading.Add(_now with { Weight = _fade > 0 ? _faded / _fade : 1 });
        else
            _fading.Clear();

        _now = new Playing(state);
        _fade = fade;
        _faded = 0;
        _enteredInFrame = Runtime.Current.Clock.Frame;
    }

    private float WeightOf(in Playing old) => old.Weight * (1 - _faded / _fade);

    /// <summary>
    /// An unset parameter reads as 0, so its state stands still.
    /// </summary>
    private float SpeedOf(AnimationState state) => state.SpeedBy == null ? 1 : Math.Max(0, GetFloat(state.SpeedBy));

    private void Advance(float seconds)
    {
        if (_now.State.Clip is not { } clip)
        {
            _now.HasEnded = true;
            return;
        }

        AnimationState state = _now.State;
        float from = _now.Time;
        float to = Math.Max(0, from) + seconds * SpeedOf(state);
        // Each round calls the events after from, up to and including stop. A looping clip of
        // length 0.8 that stands at 0.7 and gains 0.3 first runs to 0.8, then from its start to
        // 0.2.
        while (!_now.HasEnded)
        {
            float stop = Math.Min(to, clip.Length);
            _now.Time = stop;
            _now.HasEnded = !clip.Loops && stop >= clip.Length;
            for (int i = 0; i < clip.Events.Count; i++)
            {
                ClipEvent reached = clip.Events[i];
                if (reached.Time <= from || reached.Time > stop)
                    continue;
                Call(reached.Name);
                // An event handler may have changed the state or the time.
                if (!IsOn || _now.State != state || _now.Time != stop)
                    return;
            }

            if (to < clip.Length)
                return;
            from = BeforeStart;
            to -= clip.Length;
        }
    }

    private void Call(string name)
    {
        // A failing handler must not keep awaiting tasks from completing, nor the pose from being
        // set.
        try
        {
            Called?.Invoke(name);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }

        _awaited.GetValueOrDefault(name)?.Raise();
    }

    private void TakeWay()
    {
        // The first open way in the graph's order wins, and only its trigger is used up.
        for (int i = 0; i < graph.Ways.Count; i++)
        {
            AnimationWay way = graph.Ways[i];
            if (!way.IsOpen(this, _now.State, _now.HasEnded))
                continue;
            if (way.Trigger != null)
                _triggers.Remove(way.Trigger);
            Enter(way.To, way.Fade);
            return;
        }
    }

    private void Fade(float seconds)
    {
        if (_fading.Count == 0)
            return;

        if (_enteredInFrame != Runtime.Current.Clock.Frame)
            _faded += seconds;
        if (_faded >= _fade)
        {
            _fading.Clear();
            _fade = 0;
        }
    }

    private void Pose()
    {
        // Add builds on the present values, so they must go back to rest first. Parts that the
        // playing clips leave alone thus return to their own pose.
        foreach (PosedPart? part in _parts.Values)
            part?.Rest();
        for (int i = 0; i < _fading.Count; i++)
            Pose(_fading[i], WeightOf(_fading[i]));
        Pose(_now, _fade > 0 ? _faded / _fade : 1);
        foreach (PosedPart? part in _parts.Values)
            part?.Apply();
    }

    private void Pose(in Playing playing, float weight)
    {
        if (playing.State.Clip is not { } clip)
            return;

        for (int i = 0; i < clip.Tracks.Count; i++)
            PartOf(clip.Tracks[i].Part)?.Add(clip.Tracks[i], Math.Max(0, playing.Time), weight);
    }

    private PosedPart? PartOf(string name)
    {
        if (_parts.TryGetValue(name, out PosedPart? part))
            return part;

        SceneObject? found = name.Length == 0 ? Object : Below(Object, name);
        if (found == null)
            Log.Error($"'{Object.Name}' is animated, but has no part '{name}'.");
        part = found == null ? null : new PosedPart(found);
        // Pose rested the known parts before this one was added; without this it would start from
        // a scale of 0.
        part?.Rest();
        // A missing part is kept as null, so that its error is logged once and not in each frame.
        _parts[name] = part;
        return part;
    }

    private static SceneObject? Below(SceneObject above, string name)
    {
        // A match inside an earlier child wins over a later sibling.
        foreach (SceneObject child in above.Children)
        {
            if (child.Name == name)
                return child;
            if (Below(child, name) is { } found)
                return found;
        }

        return null;
    }
}
