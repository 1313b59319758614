using Oskavel.Engine.App;
using Oskavel.Engine.Timing;

namespace Oskavel.Engine.Tweens;

/// <summary>Every tween that moves, in the order in which they began to play.</summary>
internal sealed class PlayingTweens(Clock clock) : IFrameSystem
{
    private readonly List<Tween> _tweens = [];

    public int Frame => clock.Frame;

    public void Add(Tween tween)
    {
        if (tween.IsListed)
            return;

        tween.IsListed = true;
        _tweens.Add(tween);
    }

    void IFrameSystem.Step()
    {
        // Tweens started during the loop are first stepped in the next frame.
        int count = _tweens.Count;
        for (int i = 0; i < count; i++)
        {
            try
            {
                _tweens[i].Step(clock.DeltaTime, clock.RealDeltaTime, clock.Frame);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                _tweens[i].Kill();
            }
        }

        _tweens.RemoveAll(static tween =>
        {
            tween.IsListed = tween.NeedsFrames;
            return !tween.IsListed;
        });
    }
}
