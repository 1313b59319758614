using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>Marks a free slot by how well the current tile goes there.</summary>
public sealed class BoundHexVisual : HexVisualBase
{
    private BoundHex.States _shown;

    /// <summary>The frame in which it was last switched on. Until its end nobody has seen the slot.</summary>
    private int _frameOfAppearing = Runtime.Current.Clock.Frame;

    public required BoundHex Slot { get; init; }

    /// <summary>The trace of a tile, and how it appears.</summary>
    public required AuthoredTween ShowAnimation { get; init; }

    /// <summary>Takes away all that is seen of the slot.</summary>
    public required AuthoredTween HideAnimation { get; init; }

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
        if (state > BoundHex.States.Disabled)
            Appear(state == BoundHex.States.ActivePlus);
        else if (_frameOfAppearing == Runtime.Current.Clock.Frame || Slot.StateWithoutPendingTile > BoundHex.States.Disabled)
            HideAnimation.Complete(); // Nobody has seen it, or it makes way for a tile that is put down.
        else
            HideAnimation.Play();
        if (state == BoundHex.States.Bouncing)
            BounceAnimation?.Restart();
        else
            BounceAnimation?.Rewind();
    }

    private void Appear(bool fits)
    {
        if (!ShowAnimation.Object.ActiveSelf)
            _frameOfAppearing = Runtime.Current.Clock.Frame;
        ParticleRoot.SetActive(fits);
        CenterObject.SetActive(!fits);
        ShowAnimation.Object.SetActive(true);
        if (HideAnimation.IsPlaying)
        {
            HideAnimation.PlayBackwards(); // It grows back from where it is.
            return;
        }

        HideAnimation.Rewind();
        ShowAnimation.Restart();
    }
}
