/*
 * Starts routines and steps them twice a frame, at their place in the frame's order and at its
 * end. Ended routines stay in the list until a run has finished, so that indexes remain valid
 * while routines start or stop others.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Timing;

/// <summary>The routines of all objects, in the order in which they began.</summary>
internal sealed class Routines(Clock clock) : IFrameSystem
{
    private readonly List<Routine> _routines = [];

    public Routine Start(SceneObject owner, IEnumerator<Pause> steps)
    {
        var routine = new Routine(owner, steps, clock);
        if (!owner.IsActive || owner.IsDestroyed)
        {
            routine.Dispose();
            return routine;
        }

        // Listed before its first steps run, so that StopAll also reaches it if those steps switch
        // the owner off.
        _routines.Add(routine);
        owner.HasRoutines = true;
        routine.Advance();
        return routine;
    }

    /// <summary>An object that is switched off ends its routines for good.</summary>
    public void StopAll(SceneObject owner)
    {
        owner.HasRoutines = false;
        for (int i = 0; i < _routines.Count; i++)
        {
            if (_routines[i].Owner == owner)
                _routines[i].Dispose();
        }
    }

    void IFrameSystem.Step() => Run(endOfFrame: false);

    public void EndFrame() => Run(endOfFrame: true);

    private void Run(bool endOfFrame)
    {
        // Routines started during the loop lie beyond this count; Start has already run them to
        // their first pause.
        int count = _routines.Count;
        if (count == 0)
            return;

        for (int i = 0; i < count; i++)
        {
            try
            {
                // An Until condition that throws ends up here and ends its routine.
                _routines[i].Step(endOfFrame);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                _routines[i].Dispose();
            }
        }

        _routines.RemoveAll(static routine => routine.IsDone);
    }
}
