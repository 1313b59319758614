/*
 * Keeps the painted regions in a RegionConstructor and changes them as the current position moves.
 * LevelEditorManager publishes the position, and ProcessCurGridPos first picks the region that
 * holds it and then, if painting is on, adds or removes the place. The current region is known
 * only by its index into the list. RegionsEditorView reads the regions for its tints and calls the
 * operations from its buttons.
 */
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Regions.Layouts;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor.Modes;

/// <summary>Paints places into numbered regions. They are kept in memory only.</summary>
public sealed class RegionsEditorController() : LevelEditorModeController(LevelEditorModes.Regions)
{
    private readonly ReactiveValue<int> _curRegionIndex = new();
    private readonly ReactiveValue<bool> _isEditorTurnedOn = new();
    [Peer] private InputManager _inputManager = null!;
    /// <summary>
    /// Set in OnWake; the properties that read it can't be used earlier.
    /// </summary>
    private RegionConstructor _layout = null!;

    public HexCoord StartPosition => _layout.StartPosition;
    public IReadOnlyList<RegionInfo> Regions => _layout.Regions;
    public ReadOnlyReactiveValue<int> CurRegionIndex => _curRegionIndex;

    /// <summary>Clicks paint. Otherwise they only choose the current region.</summary>
    public ReadOnlyReactiveValue<bool> IsEditorTurnedOn => _isEditorTurnedOn;

    /// <summary>Null before the first region is made.</summary>
    public RegionInfo? CurrentRegion => Regions.ElementAtOrDefault(_curRegionIndex.Value);

    public void AddRegion()
    {
        _layout.Regions.Add(new RegionInfo { Hexes = [] });
        // The new region becomes the current one: after three regions it gets index 3, and
        // painting goes there.
        _curRegionIndex.Value = Regions.Count - 1;
    }

    /// <summary>
    /// Does nothing while there is no current region.
    /// </summary>
    public void SetRegionUnlockPrice(int price) => CurrentRegion?.UnlockPrice = price;

    public void ToggleEditorMode() => _isEditorTurnedOn.Value = !_isEditorTurnedOn.Value;

    /// <summary>Replaces all regions.</summary>
    public void LoadSave(AllRegionsHexes layout)
    {
        // The RegionInfo objects are taken over, not copied, and null entries are left out. The
        // current index stays as it was, so a view has to refresh itself.
        _layout.StartPosition = layout.StartPosition;
        _layout.Regions.Clear();
        _layout.Regions.AddRange(layout.Regions.OfType<RegionInfo>());
    }

    /// <summary>Replaces all regions by nine random ones around the origin, as a start for painting.</summary>
    public void Draft() => LoadSave(new AllRegionsHexes
    {
        Regions =
        [
            .. RegionsCreator.GenerateRegions(fieldSize: new(3, 3), cellSize: new(5, 5), startSize: new(3, 3))
                .Select(static region => new RegionInfo { Hexes = [.. region.Select(HexCoordExt.ToHexCoord)] }),
        ],
    });

    protected override void OnWake()
    {
        _layout = Object.Add<RegionConstructor>();
        // Clicks made in the other modes move the same position and must not paint.
        _levelEditorManager.CurGridPos.Where(_ => IsActive).Subscribe(ProcessCurGridPos).AddTo(_compositeDisposable);
    }

    private void ProcessCurGridPos(HexCoord place)
    {
        int holder = _layout.Regions.FindIndex(region => region.Hexes?.Contains(place) == true);
        // This comes before painting, so a held place is not moved to another region. With region
        // 0 current, a click on a place of region 2 makes 2 current, and the place goes to region
        // 2. To reassign it, take it out first.
        if (holder >= 0)
            _curRegionIndex.Value = holder;
        if (!_isEditorTurnedOn.Value)
            return;

        // The return keeps the removed place from being added again below. Shift on a place
        // without a region falls through and paints.
        if (holder >= 0 && _inputManager.GetKey(Key.LeftShift))
        {
            Regions[holder].Hexes!.Remove(place);
            return;
        }

        // Lets the first click paint without a region having been added by hand.
        if (CurrentRegion == null)
            AddRegion();
        (CurrentRegion!.Hexes ??= []).Add(place);
    }
}
