/*
 * Photographs one hex tile off the board so that views can show it as a texture. OnWake gives the
 * camera a target and switches it off, and OnStart creates the tile and hides it. Render needs
 * that tile, so it can be called only after OnStart.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Board.Model;

/// <summary>A room apart from the board, in which a single tile has its picture taken.</summary>
public sealed class SingleHexRenderRoom : Component
{
    private SampleHex _sampleHex = null!;

    public required Camera RenderCamera { get; init; }

    /// <summary>What views show.</summary>
    public Texture? Picture => RenderCamera.Target;

    protected override void OnWake()
    {
        RenderCamera.NeedsTarget = true;
        RenderCamera.Enabled = false;
    }

    protected override void OnStart()
    {
        _sampleHex = CreateSampleCell();
        _sampleHex.Object.SetActive(false);
    }

    /// <summary>Takes the picture within this call.</summary>
    public void Render(HexCoverData hexData)
    {
        _sampleHex.Object.SetActive(true);
        _sampleHex.SetCoverData(hexData);
        // The tile must be active and wear its new covers before this call, and it is hidden again
        // afterwards.
        RenderCamera.RenderOnce();
        _sampleHex.Object.SetActive(false);
    }

    private SampleHex CreateSampleCell()
    {
        World world = Runtime.Current.World;
        UISetTypes skin = world.Require<UIManager>().Config.GetUISetType();
        // The UI skin chooses the sample, so both managers must be in the world by OnStart.
        return world.Require<GridBehaviour>().Config.GetSampleHex(skin).Create(Object);
    }
}
