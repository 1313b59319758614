using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Timing;

/// <summary>Components that move at one place of the frame, by game time. Each joins when it is enabled and leaves when it is disabled.</summary>
internal sealed class StepList<T>(Clock clock, Action<T, float> step) : IFrameSystem where T : Component
{
    private readonly List<T?> _members = [];

    public void Add(T member) => _members.Add(member);

    public void Remove(T member)
    {
        // Leave a gap, because the list may be being iterated.
        int index = _members.IndexOf(member);
        if (index >= 0)
            _members[index] = null;
    }

    void IFrameSystem.Step()
    {
        int count = _members.Count;
        for (int i = 0; i < count; i++)
        {
            if (_members[i] is not { } member)
                continue;

            try
            {
                step(member, clock.DeltaTime);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }

        _members.RemoveAll(static member => member == null);
    }
}
