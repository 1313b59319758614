/*
 * Keeps one marker on the board's current hex while the grid is in Removing mode. OnStart joins
 * the mode and the hex into a single stream, which gives null in any other mode, and Show turns
 * each value into placing or hiding the marker. OnDestroy ends the subscription.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>Marks the tile that the player has chosen to erase.</summary>
public sealed class EraseIndicator : Component
{
    private SceneObject? _visualRoot;
    private IDisposable? _following;

    public bool IsShown => _visualRoot?.ActiveSelf == true;

    protected override void OnStart()
    {
        var board = Runtime.Current.World.Require<GridBehaviour>();
        _following = board.Mode.CombineLatest(board.CurrentGameHex, static (mode, hex) => mode == GridModes.Removing ? hex : null).Subscribe(Show);
    }

    protected override void OnDestroy() => _following?.Dispose();

    private void Show(GameHex? hex)
    {
        if (hex == null)
        {
            _visualRoot?.SetActive(false);
            return;
        }

        // Tested before the marker is shown below, so the sound plays when it appears and not when
        // it moves from hex to hex.
        if (!IsShown)
            SoundManager.Instance.PlaySound(SoundPlacements.UI_ERASER_ACTIVE_BUTTON);
        _visualRoot ??= SkillMarker.AddTo(Object, Color.Parse("F2574B"));
        _visualRoot.Position = hex.WorldPos;
        _visualRoot.SetActive(true);
    }
}
