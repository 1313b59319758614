using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Marks an actor or a target that is walled in, on the screen and beyond it.</summary>
public sealed class NavMeshQuestBlockedPointer() : NavMeshQuestPointerBase(DisplayTypes.Both)
{
    protected override bool ShowsWhileBlocked => true;

    public void Init(SceneObject target, HexCoord hexCoord) => Follow(target, hexCoord);

    protected override void Build(UiNode root) => AddFocusPin("blocked", Color.Parse("DB3430"));
}
