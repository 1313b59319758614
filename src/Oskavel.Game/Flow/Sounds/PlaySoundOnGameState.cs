/*
 * Follows state changes and acts only when they enter or leave the listed states, so moving
 * between two listed ones neither restarts nor stops the sound.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Plays when the game enters one of its states. Once switched off it stays silent.</summary>
public sealed class PlaySoundOnGameState : PlaySoundBase
{
    private IDisposable? _states;
    /// <summary>
    /// Whether the last state was listed, not whether anything is heard: a single sound may long be
    /// over.
    /// </summary>
    private bool _isPlaying;

    public IReadOnlyList<GameStates> GameStates { get; set; } = [];
    public bool StopOnStateExit { get; set; }

    protected override void OnStart() =>
        _states = Runtime.Current.World.Require<GameManager>().OnAfterGameStateChangedAsObservable().Subscribe(Follow);

    protected override void OnDisable() => _states?.Dispose();

    private void Follow(GameStates state)
    {
        bool isInList = GameStates.Contains(state);
        if (isInList == _isPlaying)
            return;

        _isPlaying = isInList;
        if (isInList)
            Play();
        else if (StopOnStateExit)
            Stop();
    }
}
