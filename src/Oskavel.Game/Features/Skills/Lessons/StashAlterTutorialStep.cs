using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Presents the stash when the current tile earns little anywhere, and has that tile put away. The charge for it is given back.</summary>
public sealed class StashAlterTutorialStep() : SkillTutorialStep(SkillTypes.Stash)
{
    private const float HoleSize = 0.22f;

    /// <summary>On a board of fewer tiles, every tile earns little.</summary>
    private const int FirstTurn = 7;

    private const int FewStars = 2;

    [Peer] private TilesHand _tilesHand = null!;
    private bool _isPutAway;

    public override bool CanStartStep() =>
        IsButtonShown && Turn >= FirstTurn && Skill!.CanActivate() && _tilesHand.GetCurrentTile() is { IsSpecial: false } tile
        && (!_gridBehaviour.GetBestBoundHexPositionForTile(tile, out _, out int stars, out _) || stars <= FewStars);

    public override void CompleteStep()
    {
        if (_isPutAway && !Completed)
            _skillsManager.AddCharges(GameResourceTypes.StashBooster, 1, SkillsManager.LessonSource);
        base.CompleteStep();
    }

    protected override void OnInitializeStep() => StartOn(_gameManager.OnTurnCompleteAsObservable());

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _isPutAway = false;
        SetUiElements(false);
        HighlightCurrentTile(HoleSize);
        Say("tutorial_stash_1", TextBoxPosition.Up, then: () => After(MessagePause, () =>
        {
            HideBlackout();
            AskToPress("tutorial_stash_2");
        }));
        ((StashSkill)Skill!).StashHex.WhereNotNull().Subscribe(_ =>
        {
            _isPutAway = true;
            EndPress();
            Say("tutorial_stash_3", TextBoxPosition.Up, then: CompleteStep);
        }).AddTo(_runDisposable);
    }
}
