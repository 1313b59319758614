using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

// An amount is split in one of two ways. Points that start on the screen share it exactly, with one more point for the rest.
// Points that start on the board each carry the rounded up part: callers ask for one point, or for one to each unit.
public sealed partial class MovingPointsController
{
    /// <summary>From a viewport position to a counter of the interface's world.</summary>
    public void CreateMovingPointsViewportPos(
        MovingPointTypes type, int amount, Vector2 startViewportPos, Vector3 targetUiWorldPos,
        Action<int>? collectAction, Action? collectAllAction, int pointsCount)
    {
        if (GetCollectParams(type) is { } look)
            LetFly(look, Share(amount, pointsCount), startViewportPos, targetUiWorldPos, collectAction, collectAllAction);
    }

    /// <summary>From a viewport position to the type's counter.</summary>
    public void CreateMovingPointsViewportPos(
        MovingPointTypes type, int amount, Vector2 viewportPos, Action<int>? collectAction, Action? collectAllAction, int pointsCount) =>
        CreateMovingPointsViewportPos(type, amount, viewportPos, GetTargetPos(type), collectAction, collectAllAction, pointsCount);

    /// <summary>One point with the whole amount, from a viewport position to the type's counter.</summary>
    public SceneObject? CreateMovingPointViewportPos(MovingPointTypes type, int amount, Vector2 viewportPos, Action<int>? collectAction) =>
        GetCollectParams(type) is { } look
            ? LetFly(look, new MovingPoint(amount, collectAction, null), viewportPos, GetTargetPos(type))
            : null;

    /// <summary>From a place on the board to the type's counter.</summary>
    public void CreateMovingPoints(
        MovingPointTypes type, int amount, Vector3 worldPos, Action<int>? collectAction, Action? collectAllAction, int pointsCount)
    {
        if (GetCollectParams(type) is not { } look)
            return;

        Vector2 start = BoardToViewport(worldPos);
        ShowAmount(look, start);
        LetFly(look, ShareRoundedUp(amount, pointsCount), start, GetTargetPos(type), collectAction, collectAllAction);
    }

    /// <summary>Points with a look of their own, from a place on the board. The caller is given each right after it is made.</summary>
    public void CreateMovingPoints(
        ITemplate<Component> movingPointPrefab, int amount, Vector3 worldPos, Vector3 targetUiWorldPos,
        Action<int>? collectAction, Action<SceneObject>? spawnAction, Action? collectAllAction, int pointsCount) =>
        LetFly(
            Config.DefaultCollectParams with { MovingPointPrefab = movingPointPrefab },
            ShareRoundedUp(amount, pointsCount),
            BoardToViewport(worldPos), targetUiWorldPos, collectAction, collectAllAction, spawnAction);

    /// <summary>Between two places of the interface's world.</summary>
    public void CreateMovingPointsFromTo(
        MovingPointTypes type, int amount, Vector3 fromUiWorldPos, Vector3 toUiWorldPos, Action<int>? collectAction, int pointsCount)
    {
        if (GetCollectParams(type) is not { } look)
            return;

        Vector2 start = _uiManager.UiWorldPosToViewPortPos(fromUiWorldPos);
        ShowAmount(look, start);
        LetFly(look, ShareRoundedUp(amount, pointsCount), start, toUiWorldPos, collectAction, collectAllAction: null);
    }

    /// <summary>The viewport position of a place on the board.</summary>
    public Vector2 BoardToViewport(Vector3 worldPos)
    {
        Vector3 viewport = _gameCamera?.WorldToViewport(worldPos) ?? default;
        return new Vector2(viewport.X, viewport.Y);
    }

    private static IReadOnlyList<int> Share(int amount, int pointsCount)
    {
        int share = pointsCount == 0 ? 0 : amount / pointsCount;
        int rest = amount - share * pointsCount;
        IEnumerable<int> shares = Enumerable.Repeat(share, pointsCount);
        return [.. rest >= 1 ? shares.Append(rest) : shares];
    }

    private static IReadOnlyList<int> ShareRoundedUp(int amount, int pointsCount) =>
        [.. Enumerable.Repeat((int)MathF.Ceiling((float)amount / pointsCount), pointsCount)];
}
