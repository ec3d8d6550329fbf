-- Valorn Long Way Round
local s, id = GetID()

function s.isCompanion(m) return m:IsMonster() and m:IsSetCard(0x260) end

function s.meet(_, p)
  if #aux.Search(p, s.isCompanion) > 0 then Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, LOCATION_HAND, 0)) end
end

function s.isPony(card) return card:IsCode(38745520) end

function s.canRide(p) return Duel.Has(aux.IsWayfarer, p, LOCATION_MZONE) and Duel.CountFreeZones(p, LOCATION_SZONE) > 0 end

function s.canFind(_, p) return Duel.Has(s.canRide(p) and s.isPony or aux.CanSearch(s.isPony), p, LOCATION_DECK) end

function s.findPony(_, p)
  local pony = Duel.Find(s.isPony, p, LOCATION_DECK):First()
  if not pony then return end
  local choice = aux.SelectEffect(p, {pony:IsAbleToHand(), TEXT_ADD_TO_HAND}, {s.canRide(p), aux.Stringid(id, 2)})
  if choice == 2 then
    Duel.Equip(pony, Duel.Find(aux.IsWayfarer, p, LOCATION_MZONE):First())
  elseif choice == 1 then
    Duel.SendToHand(pony)
    Duel.Reveal(1 - p, pony)
  end
  Duel.ShuffleDeck(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, operation = s.meet}, aux.Searches(s.isCompanion)))
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, any = true, desc = 1, count = 1, key = 2, possible = s.canFind,
    operation = s.findPony,
  }, aux.Searches(s.isPony)))
end
