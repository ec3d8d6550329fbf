-- Quirlish Latchkey
local s, id = GetID()

function s.filter(c) return c:IsSetCard(0x1BF) and c:IsMonster() and not c:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.BanishesOwn(s.filter, LOCATION_DECK)))
  aux.AddQuirlishReturn(c, 100, 1)
end
