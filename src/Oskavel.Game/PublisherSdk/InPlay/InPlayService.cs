using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk.InPlay;

/// <summary>Advertisements that the publisher draws over a rectangle of the game's interface.</summary>
public static class InPlayService
{
    private const float PointsPerInch = 96;

    internal static float PixelsPerPoint => Runtime.Current.Screen.Dpi / PointsPerInch;

    private static QNManager Sdk => QNManager.Instance;

    public static bool IsAvailable() => !string.IsNullOrEmpty(Sdk.RemoteConfig.ads_settings.inplay_id) && Sdk.Bridge.IsInPlayReady();

    /// <summary>Returns whether an advertisement is shown.</summary>
    /// <param name="inPlayImage">The caller's own backdrop; it is left as it is.</param>
    /// <param name="canvas">Null for the canvas that the rectangle is on.</param>
    public static bool TryShow(UiNode? promoRect, Image? inPlayImage, Canvas? canvas)
    {
        if (!IsAvailable())
        {
            QuendleDebug.LogWarning("[InPlayService][ShowInPlay] InPlay not available.");
            return false;
        }

        if (!promoRect.Alive())
        {
            Sdk.HandleError("[InPlayService][RuntimeShow] inPlayBox is null.", "");
            return false;
        }

        if ((canvas ?? promoRect.GetInParents<Canvas>(includeInactive: true))?.Camera is not { } camera)
            return false;

        Span<Vector3> corners = stackalloc Vector3[4];
        promoRect.GetWorldCorners(corners);
        return Sdk.Bridge.ShowInPlay(Rect.FromCorners(InPoints(corners[0]), InPoints(corners[2])));

        Vector2 InPoints(Vector3 corner) => camera.WorldToScreen(corner).AsVector2() / PixelsPerPoint;
    }

    /// <summary>There is one in-play advertisement at a time, so it is hidden whichever rectangle is passed.</summary>
    public static void Hide(UiNode? promoRect) => Sdk.Bridge.HideInPlay();
}
