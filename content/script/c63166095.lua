-- Aerolance Scramble
local s, id = GetID()

function s.filter(card) return card:IsSetCard(0x115) and not card:IsCode(id) end

function s.operation(_, p)
  if #aux.Search(p, s.filter) > 0 and aux.HasFullTanks(p) and aux.MayDraw(p, aux.Stringid(id, 0)) then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.HasEmptyMainZones, operation = s.operation, also = CATEGORY_DRAW}, aux.Searches(s.filter)))
end
