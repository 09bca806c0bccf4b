/*
 * Names what passes between the game and an outside test driver, with two delegate shapes for it:
 * a text alone, or a command with its text.
 */
namespace Noxa.TestTool;

/// <summary>How much the description of a scene tells.</summary>
public enum UpdatePrecision
{
    Full,
    Single,
    Name,
    Component,
    Field,
    NoChild,
    NoChildAndComponent,
    NoChildAndField,
}

/// <summary>What an outside driver may ask for.</summary>
public enum Commands
{
    /// <summary>
    /// Values count up from 0 in this order, so a member put in between renumbers those after it.
    /// </summary>
    InitialData,
    SwitchScene,
    DisableWifi,
    EnableWifi,
    FunctionCall,
    GetObjectByName,
    GetObjectByComponent,
    GetObjectByInstanceId,
    Reconnect,
    GetMovePosition,
    CheckNetworkConnection,
    ClickButton,
    Init,
    UnlockProgress,
    Speed,
    NextLevel,
    GetSpecificMovePosition,
    LevelHasTutorial,
    MoveMade,
    ReadyToMove,
}

public delegate void TestToolDefaultDelegate(string data);

public delegate void TestToolSendDelegate(Commands command, string data);
