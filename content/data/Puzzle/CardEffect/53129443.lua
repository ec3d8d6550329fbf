--[[message
Some cards have a scene of their own. This one puts out every light on the table.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 1700, 0, 0)

-- you
Debug.AddCard(53129443, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Night without Stars
Debug.AddCard(201000, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Peat Cutter Osk

-- your opponent
Debug.AddCard(201260, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- The Moor, Awake
Debug.AddCard(201240, 1, 1, LOCATION_MZONE, 1, POS_FACEUP_ATTACK) -- The King under the Causeway
Debug.AddCard(201340, 1, 1, LOCATION_MZONE, 3, POS_FACEUP_ATTACK) -- Ditch Leviathan

Debug.ReloadFieldEnd()
Debug.ShowHint("Some cards have a scene of their own. This one puts out every light on the table.")
aux.BeginPuzzle()

--[[
Solution:
Activate Night without Stars, then summon Peat Cutter Osk and attack.
]]
-- > activate Night without
-- > summon Peat Cutter
-- > attack with Peat Cutter
