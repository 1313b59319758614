using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// Enter places the tile and Escape takes it back, as long as there are no buttons for that. After a level, Enter goes on to
/// the next.
/// </summary>
public sealed class TurnKeys : Component
{
    private GameManager _gameManager = null!;

    protected override void OnWake() => _gameManager = Runtime.Current.World.Find<GameManager>()!;

    protected override void OnEnable() => Runtime.Current.Input.KeyChanged += HandleKey;

    protected override void OnDisable() => Runtime.Current.Input.KeyChanged -= HandleKey;

    private void HandleKey(KeyEvent happened)
    {
        if (!happened.IsDown)
            return;

        if (happened.Key == Key.Enter && _gameManager.GameState.Value == GameStates.LevelResults)
            _gameManager.StartLevel(LevelTypes.Main, GameModel.GetIntParam(GameKeys.Progress, 0).Value, "");
        else if (happened.Key == Key.Enter && _gameManager.CreateMode.Value != CreateModes.None)
            _gameManager.ApplyGameHexManipulation();
        else if (happened.Key == Key.Escape)
            _gameManager.CancelGameHexManipulation();
    }
}
