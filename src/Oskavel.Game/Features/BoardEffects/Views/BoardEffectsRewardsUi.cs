/*
 * Compares, once a frame, the cell under the pending tile with the cell passed to Init, and flips
 * the pulse only when the answer changes. Until Init has run, the check does nothing.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Holds a cell's rewards on the screen, and pulses while the pending tile would collect them.</summary>
public sealed class BoardEffectsRewardsUi : Component
{
    private Hex? _hex;
    private GridBehaviour _gridBehaviour = null!;
    private bool _scaleAnimationIsPlaying;

    public required UiNode Container { get; init; }

    public required AuthoredTween ScaleAnimation { get; init; }

    public void Init(Hex hex, GridBehaviour gridBehaviour) => (_hex, _gridBehaviour) = (hex, gridBehaviour);

    protected override void OnFrame()
    {
        // Without a pending tile the comparison gives false, so a running pulse is rewound then
        // too.
        if (_hex == null || _scaleAnimationIsPlaying == (_gridBehaviour.CurrentGameHex.Value?.GridPos == _hex.HexCoord))
            return;

        _scaleAnimationIsPlaying = !_scaleAnimationIsPlaying;
        if (_scaleAnimationIsPlaying)
            ScaleAnimation.Play();
        else
            ScaleAnimation.Rewind();
    }
}
