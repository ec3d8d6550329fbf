-- Quirlish Spare Piece
local s, id = GetID()

function s.filter(c) return c:IsSetCard(0x1BF) and c:IsMonster() end

function s.initial_effect(c) aux.AddQuirlishTrap(c, aux.Summons(s.filter, LOCATION_DECK)) end
