/*
 * Shows a building's progress numbers as text beside its badge, for debugging. AddTo builds the
 * panel once and merges the building's reactive values, so that a change in one of them rewrites
 * the whole text through Describe. ProductionSimpleTargetPointerOnScreen adds it only when the
 * config asks for it, and disposes the subscription with its own.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>The raw numbers of a building, applied and with the pending tile; see <see cref="ProductionSimpleMangerConfig.ShowDebugInfo"/>.</summary>
public static class ProductionSimpleDebugUI
{
    private static readonly Vector2 Size = new(330, 150);

    /// <summary>Builds a panel to the left of a badge, which is updated until the result is disposed.</summary>
    public static IDisposable AddTo(UiNode badge, ProductionBuilding production, Func<int> nextRewardCount)
    {
        // Half of both widths puts the panel's right edge on the badge's left edge. For a badge 62
        // wide the offset is -(330 + 62) / 2 = -196, and the panel ends at -196 + 165 = -31. The
        // badge must have its size by now, as the offset isn't worked out again.
        UiNode panel = badge.AddBackground(Theme.Current.Card, "Debug").At(Align.Center, Size, new Vector2(-(Size.X + badge.Size.X) / 2, 0));
        Label label = panel.AddText("", Theme.Current.Small with { Color = Theme.Current.Ink });
        label.Node.Fill(new Insets(12, 8));
        (label.FitsRoom, label.Align) = (true, Align.Left);
        // The reward comes from a callback and is no stream, so a new reward shows only when one
        // of the merged values changes. Disposing the result stops the updates but leaves the
        // panel in the badge.
        return Observable
            .Merge(
                production.MatchCount, production.Progress, production.CurRewardNum, production.CurrentRewardProgress,
                production.TargetRewardProgress, production.MatchCountNext, production.ProgressNext, production.NextRewardNum,
                production.CurrentLevelProgressNext, production.TargetRewardProgressNext)
            .Subscribe(_ => label.Text = Describe(production, nextRewardCount()));
    }

    private static string Describe(ProductionBuilding production, int reward) => $"""
        Reward {reward}, start {production.StartProgress}
        {production.ProgressionList.ToValuesString()}
        Level {production.CurRewardNum.Value}, next {production.NextRewardNum.Value}
        Match {production.MatchCount.Value}, next {production.MatchCountNext.Value}
        Progress {production.Progress.Value}, next {production.ProgressNext.Value}
        In level {production.CurrentRewardProgress.Value}/{production.TargetRewardProgress.Value}, next {production.CurrentLevelProgressNext.Value}/{production.TargetRewardProgressNext.Value}
        """;
}
