using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>
/// Owns the pointers to one kind of thing on the board, and places them in the frames in which <see cref="NeedUpdate"/> is set.
/// Most logics derive from <see cref="TargetsUiLogic{TTarget}"/>. A logic can be added again after it was removed.
/// </summary>
public abstract class BaseTargetsUiLogic : IDisposable
{
    /// <summary>Subscriptions that end when the logic is removed.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    protected TargetsUI _targetsUI = null!;
    protected TargetsUIConfig _config = null!;
    protected GameManager _gameManager = null!;
    protected CameraController _cameraController = null!;

    /// <summary>Set when the view has changed or the pending tile has turned, and by the logic when its targets have changed.</summary>
    public bool NeedUpdate { get; protected set; }

    protected UiNode VisualRoot => _targetsUI.VisualRoot;

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(TargetsUI targetsUI, TargetsUIConfig config, GameManager gameManager, CameraController cameraController)
    {
        (_targetsUI, _config, _gameManager, _cameraController) = (targetsUI, config, gameManager, cameraController);
        targetsUI.OnViewChanged.Subscribe(_ => NeedUpdate = true).AddTo(_compositeDisposable);
        gameManager.CurGameHexRotationEuler.Subscribe(_ => NeedUpdate = true).AddTo(_compositeDisposable);
    }

    /// <summary>Overrides call the base first, and then place their pointers.</summary>
    public virtual void LateUpdate() => NeedUpdate = false;

    /// <summary>Overrides also destroy their pointers.</summary>
    public virtual void Dispose()
    {
        _compositeDisposable.Clear();
        GC.SuppressFinalize(this);
    }

    /// <summary>Creates a pointer, which is hidden until it is first placed.</summary>
    /// <param name="init">Runs after the pointer has woken, also while the pointers are hidden.</param>
    protected TPointer Create<TPointer>(Action<TPointer>? init = null)
        where TPointer : TargetPointerBase, new()
    {
        TPointer pointer = new UITemplate<TPointer>().Create(_targetsUI.Object);
        pointer.Object.SetParent(VisualRoot, keepWorldPlace: false);
        init?.Invoke(pointer);
        return pointer;
    }
}
