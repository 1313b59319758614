/*
 * Chooses the type and the text of the tooltip for a tapped place. The text takes the first case
 * that fits: a blocked place, an actor standing there, a target, and last the home of an actor
 * that is elsewhere. Positions of actors are read live, while homes and targets come from the
 * model.
 */
using System.Globalization;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Explains a tapped actor, its home, or a target.</summary>
public sealed partial class NavMeshQuestController : ITooltipSource
{
    public bool CanShowTooltipOnGridInteraction(HexCoord gridPos) =>
        Model.GetTargetAtPos(gridPos) is { Reached: false } || GetActorStandingOn(gridPos) != null || Model.Actors.ContainsKey(gridPos);

    public TooltipType GetTooltipType(HexCoord gridPos) =>
        IsBlockedAt(gridPos) || Model.Targets.ContainsKey(gridPos) ? TooltipType.NavMeshQuestBlockedPath : TooltipType.NavMeshQuestActor;

    public string GetTooltipText(TooltipManagerConfig config, HexCoord gridPos)
    {
        // A blank key gives an empty text instead of a lookup.
        if (IsBlockedAt(gridPos))
            return config.GetTextKey(TooltipType.NavMeshQuestBlockedPath) is var key && string.IsNullOrWhiteSpace(key) ? "" : Localization.LocalizeCode(key);

        if (GetActorStandingOn(gridPos) is { } visitor)
            return DescribeActor(visitor);

        if (Model.GetTargetAtPos(gridPos) is { } target)
            return Describe(config.GetTextKey(TooltipType.NavMeshQuestTarget), target.CoverType);

        return Model.GetActorAtPos(gridPos) is { } resident ? DescribeActor(resident) : "";
    }

    /// <summary>
    /// Compares where the actor is now, so the answer changes as it walks; Model.Actors is keyed by
    /// home instead.
    /// </summary>
    private NavMeshQuestActorHex? GetActorStandingOn(HexCoord place) => _actors.Keys.FirstOrDefault(record => _actors[record].GridPos == place);

    /// <summary>
    /// Blocked actors are listed by home. One that has walked away is therefore found through its
    /// record, and both its home and its present place count as blocked.
    /// </summary>
    private bool IsBlockedAt(HexCoord place) =>
        _blockedEntities.Contains(place) || (GetActorStandingOn(place) is { } actor && _blockedEntities.Contains(actor.HexCoord));

    private string DescribeActor(NavMeshQuestActorHex actor) =>
        _config.GetQuestInfo(actor.CoverType) is { } quest ? Describe(quest.DescriptionTextKey, actor.CoverType) : "";

    /// <summary>
    /// The text receives the cover's sprite, its localized name and the number of its targets, in
    /// that order. Reached targets are counted too, so the number does not fall with progress.
    /// </summary>
    private string Describe(string textKey, CoverTypes cover) => Localization.LocalizeCode(
        textKey,
        CoversManager.GetCoverTextSprite(Biome, cover),
        Localization.LocalizeCode(ConfigAssets.Get<CoverTypesConfig>().GetNameKey(Biome, cover)),
        Model.GetTargetsForCoverType(cover).Count.ToString(CultureInfo.InvariantCulture));
}
