using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tweens;

/// <summary>
/// A tween defined in a template, ready to be played: <c>thing.Add(new AuthoredTween("Show", o => o.ScaleTo(1,
/// 0.3f).Ease(Ease.OutBack)))</c>. An object may have several, found by name. It does nothing until it is played.
/// </summary>
public sealed class AuthoredTween(string name, Func<SceneObject, Tween> make) : Component
{
    private Tween? _tween;

    public string Name { get; } = name;

    /// <summary>Plays as soon as its object starts.</summary>
    public bool PlaysAtStart { get; init; }

    public bool IsPlaying => _tween is { IsPlaying: true };

    // One that was killed is made anew, so that it can be played again.
    private Tween Tween
    {
        get
        {
            if (_tween is { IsOver: false })
                return _tween;

            _tween = make(Object).TiedTo(this).Keep();
            _tween.Pause();
            return _tween;
        }
    }

    public void Play() => Tween.Play();
    public void PlayBackwards() => Tween.PlayBackwards();
    public void Pause() => _tween?.Pause();
    public void Restart(bool withDelay = true) => Tween.Restart(withDelay);
    public void Rewind(bool withDelay = true) => _tween?.Rewind(withDelay);
    public void Complete() => Tween.Complete();
    public void Kill(bool complete = false) => _tween?.Kill(complete);

    protected override void OnStart()
    {
        if (PlaysAtStart)
            Play();
    }
}
