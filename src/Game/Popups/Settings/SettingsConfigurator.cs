/*
 * Keeps the controls of the settings popup and the stored settings in step. Configure shows the
 * current values and then attaches handlers that write each change straight back, so there is
 * nothing to confirm. Changes from elsewhere come in two ways: sound and music through
 * Options.OnSettingsChanged, full screen by a comparison in each LateUpdate.
 */
namespace Noxa.Ui;

/// <summary>Lets the settings popup show and change the player's settings.</summary>
public sealed class SettingsConfigurator : PopupConfigurator
{
    public Toggle? Sound;
    public Toggle? Music;
    public Toggle? FullScreen;
    public Toggle? Calm;
    public Dropdown? Language;

    private KeyValuePair<string, JsonNode>[] languages = [];
    /// <summary>
    /// The full screen state that the switch last showed.
    /// </summary>
    private bool wasFullScreen;

    protected override bool CanConfigure => Options.instance is not null && Noxa.Language.instance is not null;

    protected override void Configure(object? action)
    {
        var options = Options.instance!;
        ShowSounds();
        Sound!.OnValueChanged = isOn => options.SoundEnabled = isOn;
        Music!.OnValueChanged = isOn => options.MusicEnabled = isOn;

        // Set without notice, as showing a value must not count as the player changing it.
        FullScreen!.SetWithoutNotice(wasFullScreen = DisplaySettings.IsFullScreen);
        Calm!.SetWithoutNotice(DisplaySettings.IsCalm);
        FullScreen.OnValueChanged = isOn => DisplaySettings.IsFullScreen = isOn;
        Calm.OnValueChanged = isOn => DisplaySettings.IsCalm = isOn;

        // The members' keys are language codes, their values the names on show. The array is kept
        // because Choose looks up the code by the index in the list; without the text the list is
        // empty.
        languages = [.. JsonNode.Parse(Machine.Texts.Read(Noxa.Language.ResourceName) ?? "{}").Members];
        Language!.SetOptions(languages.Select(language => language.Value.AsText));
        Language.Value = Array.FindIndex(languages, language => language.Key == Noxa.Language.instance!.CurrentLang);
        // Attached after the value is set, so that filling the list chooses no language.
        Language.OnValueChanged = Choose;
    }

    protected override void OnEnable() => Options.OnSettingsChanged += ShowSounds;

    /// <summary>
    /// The event is static and would go on calling a closed popup.
    /// </summary>
    protected override void OnDisable() => Options.OnSettingsChanged -= ShowSounds;

    /// <summary>The window's own key works while the popup is open.</summary>
    protected override void LateUpdate()
    {
        if (DisplaySettings.IsFullScreen != wasFullScreen) FullScreen!.SetWithoutNotice(wasFullScreen = !wasFullScreen);
    }

    /// <summary>The pictures beside the switches work too.</summary>
    private void ShowSounds()
    {
        if (Options.instance is not { } options) return;
        Sound!.SetWithoutNotice(options.SoundEnabled);
        Music!.SetWithoutNotice(options.MusicEnabled);
    }

    private void Choose(int index) => Noxa.Language.instance!.CurrentLang = languages[index].Key;
}
