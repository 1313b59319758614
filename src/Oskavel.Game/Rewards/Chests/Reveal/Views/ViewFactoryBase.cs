/*
 * Makes the views of revealed things and keeps track of what they use: a pooled render room and a
 * UI node for each. Create finds the biome, takes a room, gives it a texture and only then calls
 * the subclass's CreateView, because a view may read that texture at once. The pairs stay in a
 * list until Clear destroys the nodes and hands the rooms back.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

/// <param name="page">The gallery's page that lists this kind of thing.</param>
public abstract class ViewFactoryBase<TRoom>(GalleryPage page) : IViewFactory
    where TRoom : AdvancedGalleryBaseRenderRoom
{
    private readonly List<(TRoom Room, UiNode View)> _made = [];

    protected static AdvancedGalleryManager Gallery => Runtime.Current.World.Require<AdvancedGalleryManager>();

    protected abstract ITemplate<TRoom> RoomTemplate { get; }

    public ContentViewBase Create(string id, UiNode container)
    {
        BiomeTypes biome = Gallery.GetBiomeOf(page, id) ?? throw new ArgumentException($"No biome has \"{id}\".", nameof(id));
        TRoom room = Pool.Instance.CreateObject(RoomTemplate, Gallery.Object)!;
        UiNode node = container.AddChild(id).Fill();
        // Recorded before the view is built, so that Clear still releases both if a later step
        // throws.
        _made.Add((room, node));

        // The card's picture is enlarged while it is revealed.
        int side = Gallery.Config.PreviewSize * 3 / 2;
        // The side is rounded down to whole pixels: a PreviewSize of 255 gives 765 / 2 = 382.
        room.SetRenderTexture(new RenderTexture(side, side, id));
        ContentViewBase view = node.Add(CreateView(node, room, id, biome));
        room.SetVisible(true);
        return view;
    }

    public void Clear()
    {
        foreach ((TRoom room, UiNode view) in _made)
        {
            view.SetActive(false);
            view.Destroy();
            room.ReturnToPool();
        }

        // A second Clear must not return the same rooms to the pool again.
        _made.Clear();
    }

    /// <summary>Puts the thing into the room, and lays its view out on the node.</summary>
    protected abstract ContentViewBase CreateView(UiNode node, TRoom room, string id, BiomeTypes biome);
}
