using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Says what a super tile throws when it is finished, when the hand first offers a blueprint of such a one.</summary>
public sealed class ThrowingSuperTileTutorialStep : TutorialStep
{
    private const float HoleSize = 0.2f;

    [Peer] private BoardEffectsManager _boardEffectsManager = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    [Peer] private TilesHand _tilesHand = null!;

    public override bool CanStartStep() => IsPlaying && FindBlueprint() != null;

    protected override void OnInitializeStep()
    {
        StartOn(_tilesHand.CurrentTile);
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable()); // A saved level restores its hand before play begins.
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HighlightCurrentTile(HoleSize);
        string building = Localization.LocalizeCode(FindBlueprint()!.GetNameKey());
        GetTextBox().Show(Localization.Format("tutorial_effects_building", building), TextBoxPosition.Up, CompleteStep);
    }

    /// <summary>The first blueprint of the current tile that has a layout of its own to throw; null without one.</summary>
    private SuperTileConfig? FindBlueprint() => _tilesHand.GetCurrentTile()?.SuperTileHexData?.SelectionOptions
        .Select(option => _superTilesManager.GetSuperTileConfig(option.Name))
        .FirstOrDefault(blueprint => blueprint != null && Throws(blueprint.UniqId));

    private bool Throws(string superTileId) =>
        _boardEffectsManager.Config.ThrowingConfig.GetSettings() is { SuperThrowMode: SuperThrowingModes.Predefined } settings
        && settings.GetThrowingPredefinesSuperItem(superTileId)?.Data?.Hexes.Count > 0;
}
