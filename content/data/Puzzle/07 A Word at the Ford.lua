--[[message
Spells are activated from your hand in your Main Phase, as many as you like. Select a card to read what it does.
No monster of yours can beat that one. A Spell can.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 1700, 0, 0)

-- you
Debug.AddCard(26412047, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Trouble at the Ford
Debug.AddCard(201000, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Peat Cutter Osk

-- your opponent
Debug.AddCard(201260, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- The Moor, Awake

Debug.ReloadFieldEnd()
Debug.ShowHint("No monster of yours can beat that one. A Spell can.")
aux.BeginPuzzle()

--[[
Solution:
Activate Trouble at the Ford on The Moor, Awake.
Attack directly with Peat Cutter Osk.
]]
-- > activate Trouble
-- > attack with Peat Cutter
