/*
 * Keeps one item per slot of the draw list and decides each frame whether it is drawn alone or as
 * part of merged geometry. Follow takes the changed slots, pulls their items out of the
 * StillGeometry, refreshes them, and at intervals merges those that have rested. An item with a
 * source is thus either in Moving or has chunks. The table of joined meshes counts the merged
 * items of each mesh and keeps the version they were merged at, so that an edited mesh is noticed.
 */
using Oskavel.Engine.Graphics;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// Tracks every drawable in the scene. Those that stood still for a while are merged; the rest are drawn individually.
/// </summary>
internal sealed class SceneItems(MeshStore meshes, Looks looks, StillGeometry still)
{
    private const int FramesUntilStill = 20;
    private const int FramesBetweenJoins = 10;

    // A whole level that comes to rest at once is joined over several frames.
    private const int MostJoinsAtOnce = 1500;

    private readonly List<Item> _items = [];
    private readonly List<int> _changes = [];
    private readonly Dictionary<Mesh, (int Version, int Users)> _joinedMeshes = [];
    private int _frame;

    /// <summary>The items that are drawn individually.</summary>
    public List<Item> Moving { get; } = [];

    /// <summary>Incremented whenever anything that casts a shadow has changed.</summary>
    public int ShadowVersion { get; private set; }

    public void Follow(DrawList list)
    {
        _frame++;
        _changes.Clear();
        list.TakeChanges(_changes);
        foreach (int slot in _changes)
        {
            while (_items.Count <= slot)
                _items.Add(new Item());
            // Freeing comes first because it looks up the joined mesh by the item's present mesh,
            // which the refresh may replace.
            Free(_items[slot]);
            Refresh(_items[slot], list.Drawables[slot]);
        }

        // Runs before the loop, so that items freed here are already in Moving and get checked for
        // a new mesh in this frame.
        FreeChangedMeshes();
        foreach (Item item in Moving)
        {
            if (item.HasNewMesh)
                Refresh(item, item.Source);
        }

        if (_frame % FramesBetweenJoins == 0)
            JoinStill();
        // Needed in each frame, not just after joining, since freeing an item also leaves its
        // chunks out of date.
        still.Refresh();
    }

    private void Refresh(Item item, Drawable? source)
    {
        (bool hadShadow, bool wasVisible, Drawable? before) = (item.CastsShadow, item.IsVisible, item.Source);
        item.Follow(source, meshes, looks);
        // A source that moves in place doesn't count as a change of shadows, unless it is new to
        // the slot or its visibility has switched.
        bool keepsShadow = source is { MovesInPlace: true } && source == before && wasVisible == item.IsVisible;
        if ((hadShadow || item.CastsShadow) && !keepsShadow)
            ShadowVersion++;
    }

    private void Free(Item item)
    {
        if (item.Chunks != null)
        {
            still.Remove(item);
            (int version, int users) = _joinedMeshes[item.Mesh];
            // The old version stays on record, so FreeChangedMeshes still finds the remaining
            // users outdated.
            if (users > 1)
                _joinedMeshes[item.Mesh] = (version, users - 1);
            else
                _joinedMeshes.Remove(item.Mesh);
        }

        // Restarts the wait even for an item that is already listed.
        item.ChangedAt = _frame;
        if (item.IsListed)
            return;
        item.IsListed = true;
        Moving.Add(item);
    }

    private void FreeChangedMeshes()
    {
        bool hasChanges = false;
        foreach ((Mesh mesh, (int version, _)) in _joinedMeshes)
            hasChanges |= mesh.Version != version;
        if (!hasChanges)
            return;

        foreach (Item item in _items)
        {
            if (item.Chunks != null && _joinedMeshes[item.Mesh].Version != item.Mesh.Version)
                Free(item);
        }
    }

    private void JoinStill()
    {
        // Compacts the list in place: items that stay move down to index kept, and the tail is cut
        // off at the end. Items without a source drop out even when the limit of joins is reached.
        int kept = 0, joined = 0;
        for (int i = 0; i < Moving.Count; i++)
        {
            Item item = Moving[i];
            if (item.Source != null && (joined == MostJoinsAtOnce || !CanJoin(item)))
            {
                Moving[kept++] = item;
                continue;
            }

            item.IsListed = false;
            if (item.Source == null)
                continue;
            _joinedMeshes[item.Mesh] = (item.Mesh.Version, _joinedMeshes.GetValueOrDefault(item.Mesh).Users + 1);
            still.Add(item);
            joined++;
        }

        Moving.RemoveRange(kept, Moving.Count - kept);
    }

    /// <summary>
    /// Needs an item with a source, which the caller checks first. With joins on every 10th frame,
    /// an item changed in frame 5 has waited only 15 frames at frame 20, and is joined at frame 30.
    /// </summary>
    private bool CanJoin(Item item)
    {
        if (_frame - item.ChangedAt < FramesUntilStill || item.ValuesHash != 0 || !item.IsVisible || !item.Source!.CanBeMerged)
            return false;

        foreach (Look look in item.Looks)
        {
            if (look.IsTransparent)
                return false;
        }

        return Item.CanvasOf(item.Source!.Object) == null;
    }
}
