--[[message
Traps are Set face-down first and can be activated from the next turn on, by you or in answer to your opponent. These two were Set last turn.
Both of your Traps are ready.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 3600, 0, 0)

-- you
Debug.AddCard(36975314, 0, 0, LOCATION_SZONE, 2, POS_FACEDOWN_DEFENSE) -- Boots Full of Water
Debug.AddCard(97077563, 0, 0, LOCATION_SZONE, 1, POS_FACEDOWN_DEFENSE) -- A Name across the Heather
Debug.AddCard(201020, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Fogbound Heron
Debug.AddCard(201220, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Weathervane Colossus

-- your opponent
Debug.AddCard(201340, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Ditch Leviathan

Debug.ReloadFieldEnd()
Debug.ShowHint("Both of your Traps are ready.")
aux.BeginPuzzle()

--[[
Solution:
Bring back Weathervane Colossus with A Name across the Heather.
Activate Boots Full of Water on Ditch Leviathan.
Attack with both monsters.
]]
-- > activate A Name
-- > activate Boots
-- > attack with Fogbound
-- > attack with Weathervane
