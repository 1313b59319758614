using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>Explains the first marked tile in the hand, and leads it to the largest area of its cover. Placing it completes the step.</summary>
public sealed class CoverWavePlacementTutorialStep : TilePlacementTutorialStep
{
    private const float HoleSize = 0.22f;

    [Peer] private CoverWaveManager _coverWaveManager = null!;

    public string FirstMessage { get; init; } = "tutorial_wave_tile";

    public string SecondMessage { get; init; } = "tutorial_wave_put_down";

    public string ThirdMessage { get; init; } = "tutorial_wave_confirm";

    private CoverTypes WaveCover =>
        CurrentTile is { CoverWaveData: { } wave } tile ? tile.GetElement(wave.Origin)?.CoverType ?? CoverTypes.None : CoverTypes.None;

    public override bool CanStartStep() =>
        IsPlaying
        && CurrentTile?.CoverWaveData != null
        && _gridBehaviour.CurrentGameHex.Value == null
        && FindSlot() != null; // Else there would be nothing to lead it to, and the lesson waits for another tile.

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.OnCellPlacementConfirmedAsObservable());
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
        CompleteOn(_gridBehaviour.OnBeforeGameHexPlaced.Where(static hex => hex.HexCoverData?.CoverWaveData != null));

        // A reward has put another tile in front.
        StopOn(CurrentTileChanged.Where(static tile => tile?.CoverWaveData == null));
        On(_gridBehaviour.CurrentGameHex.Where(hex => Started && hex?.HexCoverData?.CoverWaveData != null), _ =>
        {
            StopTaps();
            HideBlackout();
            Next(() => Say(ThirdMessage));
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HighlightCurrentTile(HoleSize);
        Say(FirstMessage, then: () => Next(LeadToSlot));
    }

    protected override void OnStepStopped()
    {
        _coverWaveManager.Pause(false);
        base.OnStepStopped();
    }

    /// <summary>Beside the largest area that the tile can join; null where it can join none.</summary>
    private BoundHex? FindSlot()
    {
        HexCoord place = _gridBehaviour.GetTheBiggestAreaBoundBoundHexPos(WaveCover);
        return _gridBehaviour.GetBoundHex(place) is { State: not BoundHex.States.Disabled } slot ? slot : null;
    }

    private void LeadToSlot()
    {
        HideBlackout();
        if (_gridBehaviour.CurrentGameHex.Value != null || FindSlot() is not { } slot)
            return;

        LeadTo(slot);

        // The largest land on the screen may be of another cover.
        (BiomeTypes biome, CoverTypes cover) = (_gameManager.Session.Value!.Biome.Value, WaveCover);
        string name = Localization.LocalizeCode(ConfigAssets.Get<CoverTypesConfig>().GetNameKey(biome, cover));
        GetTextBox().ShowInstruction(
            Localization.Format(SecondMessage, CoversManager.GetCoverTextSprite(biome, cover), name), TextBoxPosition.Down);
    }
}
