using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Tutorial;

/// <summary>A lesson that explains a special tile in the hand, and then leads it to one slot.</summary>
public abstract class TilePlacementTutorialStep : TutorialStep
{
    private const float FingerDelay = 1;

    [Peer] private TilesHand _tilesHand = null!;
    private IDisposable? _timer;

    protected HexCoverData? CurrentTile => _tilesHand.GetCurrentTile();

    protected Observable<HexCoverData?> CurrentTileChanged => _tilesHand.CurrentTile;

    /// <summary>Runs the next part after a short pause, in place of a part that still waits.</summary>
    protected void Next(Action part)
    {
        _timer?.Dispose();
        _timer = Runtime.Current.Timers.After(MessagePause, part).AddTo(_runDisposable);
    }

    /// <summary>Leaves the player only this slot, and taps on it.</summary>
    protected void LeadTo(BoundHex slot)
    {
        Vector3 place = slot.GridPos.WorldPosition();
        SetUiElements(false);
        Switches.SetCancelButton(false);
        slot.SetBoundOverrideState(BoundHex.States.Active);
        BringIntoView(slot.GridPos);
        ShowTaps(OverWorld(place), FingerDelay);
    }
}
