/*
 * Counts the placed tiles that earn at least a set number of stars. The threshold comes from the
 * goal data's second parameter, or from the extra text of a save, and falls back to a default when
 * unreadable. Each placement adds one, however far its reward exceeds the threshold.
 */
using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Levels.Goals;

/// <summary>So many times, earn at least <see cref="StarsPerTurn"/> with one tile.</summary>
public sealed class MultiStarsCollectGoal : BaseGoal
{
    private const int DefaultStarsPerTurn = 2;

    /// <summary>One for each side. Only a level's rules make ordinary tiles pay more.</summary>
    private const int MostStarsOfATile = 6;

    public int StarsPerTurn { get; private set; }

    public override void Activate(Session session)
    {
        // Relies on CurrentReward still holding the placed tile's stars when the placement is
        // announced.
        Runtime.Current.World.Require<GridBehaviour>().OnGameHexPlacedAsObservable()
            .Where(_ => session.CurrentReward.Value >= StarsPerTurn)
            .Subscribe(_ => SetProgress(CurrentProgress.Value + 1))
            .AddTo(_compositeDisposable);
        UpdateCompletion();
    }

    public override bool SetData(GoalData goalData)
    {
        int? stars = ReadStars(goalData.Param2);
        StarsPerTurn = stars ?? DefaultStarsPerTurn;
        // Unreadable text still leaves a usable goal with 2 stars, but the result is false. The
        // base call comes first so that it runs in either case.
        return base.SetData(goalData) && stars != null;
    }

    /// <summary>
    /// A threshold of 7 fits only a level that has rules of its own; 6 or less fits any.
    /// </summary>
    public override bool FitTo(LevelData level) => StarsPerTurn <= MostStarsOfATile || level.LevelRulesData.Count > 0;

    public override string[] GetTooltipArguments(string coverSprite, string coverName) => [$"{TargetProgress}", $"{StarsPerTurn}"];

    protected override void ApplyExtraSaveData(string? text) => StarsPerTurn = ReadStars(text) ?? DefaultStarsPerTurn;

    protected override string GetExtraSaveData() => StarsPerTurn.ToString(CultureInfo.InvariantCulture);

    private static int? ReadStars(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int stars) ? stars : null;
}
