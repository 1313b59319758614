using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>Marks a free slot by how well the current tile goes there.</summary>
public sealed class BoundHexVisual : HexVisualBase
{
    private BoundHex.States _shown;

    public required BoundHex Slot { get; init; }

    /// <summary>All that is seen of the slot, and how it appears.</summary>
    public required AuthoredTween ShowAnimation { get; init; }

    /// <summary>Draws the eye to the first slot of a level.</summary>
    public AuthoredTween? BounceAnimation { get; init; }

    /// <summary>Shown where the tile is just what is asked for.</summary>
    public required SceneObject ParticleRoot { get; init; }

    /// <summary>Shown where any tile will do.</summary>
    public required SceneObject CenterObject { get; init; }

    protected override void OnWake() => Slot.OnStateChanged().Subscribe(Show).AddTo(_disposables);

    private void Show(BoundHex.States state)
    {
        // While a tile is being placed, the light of plain slots goes out for all of them at once.
        if (state == BoundHex.States.Disabled && Slot.StateWithoutPendingTile == BoundHex.States.Active)
            state = BoundHex.States.Active;
        if (state == _shown)
            return;

        _shown = state;
        bool isShown = state > BoundHex.States.Disabled;
        ParticleRoot.SetActive(state == BoundHex.States.ActivePlus);
        CenterObject.SetActive(isShown && state != BoundHex.States.ActivePlus);
        ShowAnimation.Object.SetActive(isShown);
        if (isShown)
            ShowAnimation.Restart();
        if (state == BoundHex.States.Bouncing)
            BounceAnimation?.Restart();
        else
            BounceAnimation?.Rewind();
    }
}
