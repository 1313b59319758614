using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Presents the stash when the current tile is of little use, and has that tile put away. The charge for it is given back.</summary>
public sealed class StashAlterTutorialStep() : SkillTutorialStep(SkillTypes.Stash)
{
    /// <summary>The best slot for a tile that is called one for later earns no more.</summary>
    public const int FewStars = 2;

    private const float HoleSize = 0.22f;

    /// <summary>On a board of fewer tiles, every tile earns little.</summary>
    private const int FirstTurn = 7;

    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private GoalsManager _goalsManager = null!;
    [Peer] private ProductionSimpleManager _productionSimpleManager = null!;
    [Peer] private QuestManager _questManager = null!;
    private HexCoverData? _explainedTile;
    private bool _isPutAway;

    public override bool CanStartStep() =>
        IsButtonShown && Turn >= FirstTurn && Skill!.CanActivate()
        && _tilesHand.GetCurrentTile() is { IsSpecial: false, CoverWaveData: null } tile
        && tile != _explainedTile && EarnsLittle(tile) && !IsWanted(tile);

    public override void CompleteStep()
    {
        if (_isPutAway && !Completed)
            _skillsManager.AddCharges(GameResourceTypes.StashBooster, 1, SkillsManager.LessonSource);
        base.CompleteStep();
    }

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.OnTurnCompleteAsObservable());

        // What another lesson has said about a tile would contradict this one.
        On(_tutorialController.OnStepEnterAsObservable().Where(step => step != this), _ => _explainedTile = _tilesHand.GetCurrentTile());

        // A reward has put another tile in front.
        StopOn(_tilesHand.CurrentTile.Where(_ => !_isPutAway));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _isPutAway = false;
        SetUiElements(false);
        HighlightCurrentTile(HoleSize);
        ExplainAndAskToPress("tutorial_stash_1", "tutorial_stash_2");
        ((StashSkill)Skill!).StashHex.WhereNotNull().Subscribe(_ => ExplainReturn()).AddTo(_runDisposable);
    }

    private bool EarnsLittle(HexCoverData tile) =>
        !_gridBehaviour.GetBestBoundHexPositionForTile(tile, out _, out int stars, out _) || stars <= FewStars;

    /// <summary>Whether a goal, a workshop or a blueprint waits for it.</summary>
    private bool IsWanted(HexCoverData tile) =>
        _goalsManager.Goals.Any(goal => !goal.IsComplete.Value && goal.AsksFor(tile))
        || _productionSimpleManager.CanGrowWith(tile)
        || _questManager.CanGrowWith(tile)
        || _gridBehaviour.BoundHexes.Values.Any(static slot => slot.State == BoundHex.States.ActivePlus);

    private void ExplainReturn()
    {
        (_isPutAway, TakesPresses) = (true, false); // Who takes the tile back at once is never shown when that is worth it.
        var stash = (StashSkill)Skill!;
        Switches.Set("Price of the stash", false, isOn => stash.IsFree.Value = !isOn);
        StopTaps();
        LightButton();
        Say("tutorial_stash_3", TextBoxPosition.Up, then: CompleteStep);
    }
}
