using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Rewards.Gallery.Popups;

/// <summary>
/// A popup with a large live picture. It has a room of its own while it is open, so the card that opened it may lose its texture or be
/// destroyed meanwhile.
/// </summary>
public abstract class AdvancedGalleryPreviewPopup<TArgs, TRoom> : PopupWithData<TArgs>
    where TRoom : AdvancedGalleryBaseRenderRoom
{
    private RenderTexture? _texture;

    protected AdvancedGalleryPreviewPopup() => Prewarm = false;

    /// <summary>Null while the popup is closed.</summary>
    public TRoom? RenderRoom { get; private set; }

    protected static AdvancedGalleryConfig Config => ConfigAssets.Get<AdvancedGalleryConfig>();

    /// <summary>Makes the room that draws into a picture.</summary>
    protected TRoom OpenRoom(ITemplate<TRoom> template, TextureImage picture)
    {
        CloseRoom();
        picture.Texture = _texture ??= new RenderTexture(2 * Config.PreviewSize, 2 * Config.PreviewSize, Object.Name);
        RenderRoom = template.Create();
        RenderRoom.SetRenderTexture(_texture);
        RenderRoom.SetVisible(true);
        return RenderRoom;
    }

    protected override void OnCloseComplete()
    {
        CloseRoom();
        base.OnCloseComplete();
    }

    protected override void OnDestroy()
    {
        CloseRoom();
        base.OnDestroy();
    }

    private void CloseRoom()
    {
        RenderRoom?.Object.Destroy();
        RenderRoom = null;
    }
}
