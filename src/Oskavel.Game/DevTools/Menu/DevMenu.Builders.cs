using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Widgets;
using R3;
using StateData = Oskavel.Game.DevTools.Menu.Widgets.DevMenuToggleButton.StateData;

namespace Oskavel.Game.DevTools.Menu;

// Each builder appends a widget to the node of a tab path, such as "Features/Shop", and returns it.
public sealed partial class DevMenu
{
    public DevMenuLabel CreateLabel(string label, string tabName) => CreateLabel(label, GetNode(tabName));

    public DevMenuLabel CreateLabel(string label, DevMenuNode node) => DevMenuLabel.Create(ListOf(node), label);

    public DevMenuButton CreateButton(string label, Action clickAction, string tabName) =>
        CreateButton(label, clickAction, GetNode(tabName), isFolder: false);

    public DevMenuButton CreateButton(string label, Action clickAction, DevMenuNode node, bool isFolder)
    {
        DevMenuButton button = DevMenuButton.Create(ListOf(node), label);
        button.SetAction(clickAction);
        button.SetType(isFolder ? DevMenuButton.Folder : DevMenuButton.Plain);
        return button;
    }

    /// <summary>A button that closes the menu before it acts, so that what follows can be seen.</summary>
    public DevMenuButton CreateClosingButton(string label, Action clickAction, string tabName) => CreateButton(label, () =>
    {
        SetContentIsVisible(false);
        clickAction();
    }, tabName);

    /// <summary>A toggle with one label for off and on.</summary>
    public DevMenuToggleButton CreateSwitch(string label, bool isOn, Action<bool> onChange, string tabName) =>
        CreateToggleButton(label, label, isOn ? 1 : 0, state => onChange(state > 0), tabName);

    /// <param name="prefsKey">Only read, for the first state. To be remembered, the state must be stored by the action.</param>
    public DevMenuToggleButton CreateToggleButton(string onLabel, string offLabel, string prefsKey, Action<int>? clickAction, string tabName) =>
        CreateToggleButton(onLabel, offLabel, Store.GetInt(prefsKey), clickAction, tabName);

    public DevMenuToggleButton CreateToggleButton(string onLabel, string offLabel, int defaultVal, Action<int>? clickAction, string tabName) =>
        CreateToggleButton([new(offLabel, StateData.Off), new(onLabel, StateData.On)], defaultVal, clickAction, tabName);

    /// <param name="prefsKey">Only read, for the first state. To be remembered, the state must be stored by the action.</param>
    public DevMenuToggleButton CreateToggleButton(IReadOnlyList<StateData> statesData, string prefsKey, Action<int>? clickAction, string tabName) =>
        CreateToggleButton(statesData, Store.GetInt(prefsKey), clickAction, tabName);

    public DevMenuToggleButton CreateToggleButton(IReadOnlyList<StateData> statesData, int initState, Action<int>? clickAction, string tabName)
    {
        DevMenuToggleButton toggle = DevMenuToggleButton.Create(ListOf(tabName), statesData, initState);
        toggle.SetAction(clickAction);
        return toggle;
    }

    /// <summary>Switches a manager now and for later starts. Without the manager in the scene nothing is built.</summary>
    /// <param name="triggerAction">Called with false before the manager is switched off, and with true after it is switched on.</param>
    public void CreateToggleButtonForManager<T>(string label, string tabName, Action<bool>? triggerAction = null)
        where T : class, IToggleManager
    {
        if (Runtime.Current.World.Find<T>() is not { } manager)
            return;

        CreateSwitch(label, manager.IsEnabled(), isOn =>
        {
            if (!isOn)
                triggerAction?.Invoke(false);
            manager.SetEnable(isOn, devLockState: false);
            if (isOn)
                triggerAction?.Invoke(true);
            Store.SetInt(manager.GetEnableKey(), isOn ? 1 : 0);
        }, tabName);
    }

    public DevMenuSliderInt CreateIntSlider(
        string label, int initialAmount, int minValue, int maxValue, Action<int> onValueChangedCallback, bool invokeOnCreate, string tabName)
    {
        var slider = new DevMenuSliderInt();
        slider.Build(ListOf(tabName), label, initialAmount, minValue, maxValue);
        slider.SetIntAction(onValueChangedCallback);
        if (invokeOnCreate)
            slider.InvokeCallback();
        return slider;
    }

    public DevMenuSliderFloat CreateFloatSlider(
        string label, float initialAmount, float minValue, float maxValue, Action<float> onValueChangedCallback, bool invokeOnCreate, string tabName)
    {
        var slider = new DevMenuSliderFloat();
        slider.Build(ListOf(tabName), label, initialAmount, minValue, maxValue);
        slider.SetFloatAction(onValueChangedCallback);
        if (invokeOnCreate)
            slider.InvokeCallback();
        return slider;
    }

    /// <param name="selectAction">Gets the index of the option.</param>
    public DevMenuDropdown CreateDropDown(string label, IEnumerable<string> options, Action<int> selectAction, string tabName) =>
        DevMenuDropdown.Create(ListOf(tabName), label, [.. options], selectAction);

    /// <summary>A dropdown of values by their names. It starts at <paramref name="shown"/>, or at the first if that is not among them.</summary>
    public DevMenuDropdown CreateChoice<T>(string label, IReadOnlyList<T> values, T shown, Action<T> selectAction, string tabName)
    {
        DevMenuDropdown dropdown = CreateDropDown(label, values.Select(value => $"{value}"), index => selectAction(values[index]), tabName);
        dropdown.SetValueWithoutNotify(values.ToList().IndexOf(shown));
        return dropdown;
    }

    /// <param name="optionsFunc">Asked again at every change of the filter.</param>
    public DevMenuListSelector CreateListSelector(
        string label, Func<IReadOnlyList<string>> optionsFunc, int initialSelection, Action<int> onSelect, string tabName) =>
        DevMenuListSelector.Create(ListOf(tabName), label, optionsFunc, initialSelection, onSelect);

    public DevMenuInput CreateInput(string label, ContentType contentType, string initText, Action<string> onChange, string tabName)
    {
        DevMenuInput input = DevMenuInput.Create(ListOf(tabName), label, onChange);
        SetUp(input.Field, contentType, initText);
        return input;
    }

    public DevMenuInputButton CreateInputButton(
        string label, string buttonLabel, ContentType contentType, string initText, Action<string> onClick, string tabName)
    {
        DevMenuInputButton input = DevMenuInputButton.Create(ListOf(tabName), label, buttonLabel, onClick);
        SetUp(input.Field, contentType, initText);
        return input;
    }

    /// <summary>An input button for a whole number. Any other text gets a message and calls nothing.</summary>
    public DevMenuInputButton CreateIntInputButton(string label, string buttonLabel, int initial, Action<int> onClick, string tabName) =>
        CreateInputButton(label, buttonLabel, ContentType.IntegerNumber, $"{initial}", text =>
        {
            if (int.TryParse(text, CultureInfo.InvariantCulture, out int number))
                onClick(number);
            else
                ShowMessage($"\"{text}\" is not a whole number that fits.");
        }, tabName);

    private void SetUp(TextField field, ContentType contentType, string text)
    {
        field.ContentType = contentType;
        field.SetSilently(text);
        field.Refused.Subscribe(_ => ShowMessage("This field takes only a number.")).AddTo(_compositeDisposable);
    }

    private UiNode ListOf(string tabName) => ListOf(GetNode(tabName));

    private UiNode ListOf(DevMenuNode node)
    {
        CreateNodeContent(node);
        return node.Content!.ScrollRect;
    }
}
