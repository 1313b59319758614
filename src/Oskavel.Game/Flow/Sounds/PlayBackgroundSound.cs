/*
 * Turns changes of the game's state into requests for a playlist, from wake until destruction.
 * SoundManager draws and fades the pieces, so this only remembers the last state.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Chooses the music by the state of the game.</summary>
public sealed class PlayBackgroundSound : Component
{
    private IDisposable? _states;
    private GameStates _curGameState;

    /// <summary>In all other states the music that plays goes on.</summary>
    public IReadOnlyList<GameStateSoundConfig> SoundConfig { get; set; } =
    [
        new(SoundPlacements.MENU_BACKGROUND_MUSIC, GameStates.MainMenu),
        new(SoundPlacements.GAME_BACKGROUND_MUSIC, GameStates.Game, GameStates.Spectator, GameStates.Editor),
    ];

    protected override void OnWake() =>
        _states = Runtime.Current.World.Require<GameManager>().OnAfterGameStateChangedAsObservable().Subscribe(Follow);

    protected override void OnDestroy() => _states?.Dispose();

    private void Follow(GameStates state)
    {
        // Asking again for the same placement would end its playlist and draw another piece, as a
        // change from Game to Spectator does.
        if (state == _curGameState)
            return;

        _curGameState = state;
        GameStateSoundConfig? music = SoundConfig.FirstOrDefault(entry => entry.GameStates.Contains(state));
        // NONE ends the playlist, but the current piece loops on.
        SoundManager.Instance.PlayBackgroundMusic(music?.SoundPlacement ?? SoundPlacements.NONE);
    }
}
