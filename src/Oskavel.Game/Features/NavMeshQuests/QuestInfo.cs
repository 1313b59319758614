using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.NavMeshQuests.Views;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Who travels over a cover.</summary>
/// <param name="DescriptionTextKey">The actor's tooltip. Its text takes the cover's icon, the cover's name and the number of targets.</param>
public sealed record QuestInfo(CoverTypes Cover, ITemplate<NavMeshQuestActor> ActorPrefab, string DescriptionTextKey)
{
    public ITemplate<NavMeshQuestStartPointMarker> StartPointMarker { get; init; } = NavMeshQuestStartPointMarker.Template;
}
