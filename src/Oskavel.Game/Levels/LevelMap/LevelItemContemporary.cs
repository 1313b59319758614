using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Ui.Screens.MainMenu;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>
/// A level of the Contemporary skin: a point on the map, over which the map's window shows a medal. It holds a pooled element
/// only while it is in view.
/// </summary>
public sealed class LevelItemContemporary : LevelItemBase
{
    private MapWindowContemporary? _mapWindow;
    private LevelItemUIContemporary? _currentUi;

    public required IReadOnlyList<StateConfig> StateConfigs { get; init; }

    /// <summary>The element that shows the level; null while it is out of view, and for a state without a look.</summary>
    public LevelItemUIContemporary? CurrentUi => _currentUi.Alive() ? _currentUi : null;

    public override void Init(Level level, Vector3 originWorldPos, int chunkIndex, string nodeId)
    {
        base.Init(level, originWorldPos, chunkIndex, nodeId);
        Object.Position = originWorldPos;
        level.CompletionPercent.Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
    }

    /// <param name="mapWindow">Null when the level has left the view.</param>
    public void ShowIn(MapWindowContemporary? mapWindow)
    {
        if (mapWindow == _mapWindow)
            return;

        _mapWindow = mapWindow;
        ReplaceUi();
    }

    protected override void ShowState()
    {
        ReplaceUi();
        CurrentUi?.PlayAppearAnimation();
    }

    protected override void Refresh() => CurrentUi?.SetCompletionPercent(HasSave, Level.CompletionPercent.Value, IsGoalsActive);

    protected override void PlayLockedAnimation() => CurrentUi?.PlayLockedAnimation();

    private void ReplaceUi()
    {
        CurrentUi?.ReturnToPool();
        _currentUi = null;
        if (!_mapWindow.Alive() || FindConfig() is not { } config)
            return;

        _currentUi = Pool.Instance.CreateUIObject(config.Prefab, _mapWindow.UiRoot);
        _currentUi.Init(OnPlayButtonPressed, Level.Id);
        Refresh();
        _mapWindow.SyncPosition(_currentUi.Object, OriginWorldPos);
    }

    private StateConfig? FindConfig()
    {
        bool isPredefined = !string.IsNullOrWhiteSpace(Level.Data.PredefineId);
        int covers = Level.Data.GenRule.GetCoversList().Count;
        return StateConfigs.FirstOrDefault(config =>
            config.LevelType == Level.LevelType && config.State == LevelState && config.IsPredefined == isPredefined
            && covers >= config.CoversTypesCountRange.From && covers <= config.CoversTypesCountRange.To);
    }

    /// <param name="CoversTypesCountRange">Both ends are included.</param>
    /// <param name="IsPredefined">For levels that begin with a layout.</param>
    public sealed record StateConfig(
        LevelTypes LevelType, LevelStates State, (int From, int To) CoversTypesCountRange, bool IsPredefined, ITemplate<LevelItemUIContemporary> Prefab);
}
